import { type DiagramBlock, type DiagramRow, row } from '../../../blocks/diagram_blocks';

/** How a row of diagrams is laid out: as several rows, one under another, or beside each other. */
export type RowLayout =
  | { kind: 'rows'; rows: readonly DiagramRow[] }
  | { kind: 'column'; maxWidth: number }
  | {
      kind: 'row';
      /** The shares of the width that are left free at the start and at the end. */
      spacers: readonly [number, number];
      /** The share of each diagram. */
      share: number;
      /** Beside each diagram. */
      side: number;
    };

/** A row counts on five columns where a diagram doesn't say how many it shows, though it shows six. */
const columnsOf = ({ length = 5 }: DiagramBlock) => length;

export function layoutRow({ diagrams, count, expanded, forceLTR }: DiagramRow, vertical: boolean): RowLayout {
  const { length } = diagrams;
  if (!vertical) {
    const longest = Math.max(...diagrams.map(columnsOf));
    const isLong = longest > (diagrams.some(({ showOpenStrings }) => showOpenStrings) ? 7 : 6);
    if (length > 3 && !isLong) {
      const half = Math.round(length / 2);
      const options = { padding: false, forceLTR };
      return {
        kind: 'rows',
        rows: [row(diagrams.slice(0, half), options), row(diagrams.slice(half), options)],
      };
    }
    if (length > 1 && isLong) return { kind: 'column', maxWidth: longest * 30 };
  }
  const spare = count - length;
  const spacer = 4 * spare + (count === 1 ? 1 : 0) + 1;
  return {
    kind: 'row',
    spacers: [length > 2 && spare < 1 ? 0 : spacer, length < 3 || spare > 0 ? spacer : 0],
    share: expanded ? 4 * count : 2,
    side: expanded && count === 2 ? 8 : 4,
  };
}
