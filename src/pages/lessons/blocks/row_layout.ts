import { type DiagramRow, row } from '../../../blocks/diagram_blocks';

/** Arrangement of a row of diagrams: split into several rows, in one column, or side by side. */
export type RowLayout =
  | { kind: 'rows'; rows: readonly DiagramRow[] }
  | { kind: 'column'; maxWidth: number }
  | {
      kind: 'row';
      /** Relative widths of the empty space before the first diagram and after the last diagram. */
      spacers: readonly [number, number];
      /** CSS property `flex-grow` of each diagram. */
      share: number;
      /** Padding on both sides of each diagram, in pixels. */
      side: number;
    };

export function layoutRow({ diagrams, count, expanded, forceLTR }: DiagramRow, vertical: boolean): RowLayout {
  const { length } = diagrams;
  if (!vertical) {
    const longest = Math.max(...diagrams.map(({ length = 6 }) => length));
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
