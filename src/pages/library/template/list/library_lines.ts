/** How the sections of a library page are cut into lines, so that only the lines in view need drawing. */

import type { LibraryContentRow, LibraryListSection, LibrarySection, LibraryTile } from './library_section';

interface LineBase {
  /** Stays the same while the learner changes how many diagrams stand side by side, if its first diagram does. */
  readonly id: string;
  /** Of the section. */
  readonly section: number;
  /** Lines of the same look are about equally high. */
  readonly look: string;
}

interface HeadingLine extends LineBase {
  readonly kind: 'heading';
  readonly title: string;
}

interface MessageLine extends LineBase {
  readonly kind: 'empty' | 'note';
}

interface RowLine extends LineBase {
  /** The row's title, which stands in its first line. */
  readonly title?: (() => string | undefined) | undefined;
  readonly isFirst: boolean;
  readonly isLast: boolean;
  /** Whether a rule parts the line from the row above. */
  readonly isParted: boolean;
}

interface TilesLine extends RowLine {
  readonly kind: 'tiles';
  /** Distinct within the page. */
  readonly row: string;
  readonly tiles: readonly LibraryTile[];
  readonly firstTile: number;
}

interface ContentLine extends RowLine {
  readonly kind: 'content';
  readonly content: LibraryContentRow['contents'][number];
}

export type LibraryLine = HeadingLine | MessageLine | TilesLine | ContentLine;

export function libraryLines(sections: readonly LibrarySection[], rowSize: number): LibraryLine[] {
  return sections.flatMap((section, index): LibraryLine[] => {
    const base = { section: index, id: section.id };
    if ('note' in section) return [{ ...base, kind: 'note', look: 'note' }];
    const heading: LibraryLine = { ...base, kind: 'heading', look: 'heading', title: section.title };
    if (section.rows.length === 0)
      return [heading, { ...base, id: `${section.id} empty`, kind: 'empty', look: 'empty' }];
    return [heading, ...rowLines(section, index, rowSize)];
  });
}

function rowLines({ id, rows }: LibraryListSection, section: number, rowSize: number): LibraryLine[] {
  return rows.flatMap((row, index): LibraryLine[] => {
    const rowId = `${id} ${row.id}`;
    const base = { section, title: row.title };
    const isParted = index > 0;
    if ('contents' in row) {
      return row.contents.map((content, line) => ({
        ...base,
        id: `${rowId} ${line}`,
        kind: 'content',
        look: `${row.id} ${line}`,
        content,
        isFirst: line === 0,
        isLast: line === row.contents.length - 1,
        isParted: line === 0 && isParted,
      }));
    }
    const lines = tileLines(row.tiles, rowSize);
    return lines.map(([from, to], line) => {
      const isFirst = line === 0;
      const isLast = line === lines.length - 1;
      const tiles = row.tiles.slice(from, to);
      return {
        ...base,
        id: `${rowId} ${from}`,
        row: rowId,
        kind: 'tiles',
        look: `${row.id} ${isFirst} ${isLast} ${tiles[0]?.wide}`,
        tiles,
        firstTile: from,
        isFirst,
        isLast,
        isParted: isFirst && isParted,
      };
    });
  });
}

/** Where each line of tiles begins and ends. */
function tileLines(tiles: readonly LibraryTile[], rowSize: number): [from: number, to: number][] {
  const lines: [number, number][] = [];
  let from = 0;
  for (const [index, tile] of tiles.entries()) {
    if (index > from && (tile.wide || tiles[from]?.wide || index - from >= rowSize)) {
      lines.push([from, index]);
      from = index;
    }
  }
  return [...lines, [from, tiles.length]];
}

/** Finds a line again after the lines were cut in another way, by its first tile. */
export function findLine(lines: readonly LibraryLine[], sought: LibraryLine): number {
  return lines.findIndex(line => {
    if (line.kind !== 'tiles' || sought.kind !== 'tiles') return line.id === sought.id;
    const offset = sought.firstTile - line.firstTile;
    return line.row === sought.row && offset >= 0 && offset < line.tiles.length;
  });
}
