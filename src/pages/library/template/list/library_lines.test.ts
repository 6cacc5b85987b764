import { createElement } from 'react';
import { expect, test } from 'vitest';
import { findLine, findNearestRow, type LibraryLine, libraryLines } from './library_lines';
import type { LibrarySection, LibraryTile } from './library_section';

const tile = (wide = false): LibraryTile => ({
  wide,
  diagram: () => {
    throw new Error('libraryLines must not create diagrams');
  },
});
const tiles = (count: number) => Array.from({ length: count }, () => tile());

const section = (rows: Record<string, readonly LibraryTile[]>): LibrarySection => ({
  id: 'major',
  title: 'Major',
  emptyText: 'Nothing',
  rows: Object.entries(rows).map(([id, tiles]) => ({ id, tiles })),
});

const describeLine = (line: LibraryLine) => (line.kind === 'tiles' ? line.tiles.length : line.kind);

test.each<[string, LibrarySection, number, (string | number)[]]>([
  ['seven diagrams, three per line', section({ a: tiles(7), b: tiles(1) }), 3, ['heading', 3, 3, 1, 1]],
  ['a wide diagram', section({ a: [tile(), tile(true), tile(), tile()] }), 3, ['heading', 1, 1, 2]],
  ['no rows', section({}), 3, ['heading', 'empty']],
  ['only a message', { id: 'direction', message: 'Left to right' }, 3, ['message']],
  [
    'custom content',
    {
      id: 'jazz',
      title: 'Jazz',
      emptyText: '',
      rows: [{ id: 'turnaround', contents: [() => createElement('i'), () => createElement('b')] }],
    },
    3,
    ['heading', 'content', 'content'],
  ],
])('a library section with %s is divided into the correct lines', (_, section, rowSize, expected) => {
  expect(libraryLines([section], rowSize).map(describeLine)).toEqual(expected);
});

test('after a resize puts more diagrams on each line, findLine returns the new line of a given diagram', () => {
  const sections = [section({ a: tiles(9), b: tiles(4) })];
  const [narrow, wide] = [libraryLines(sections, 2), libraryLines(sections, 4)];
  const third = narrow[3] as LibraryLine;
  expect(third).toMatchObject({ firstTile: 4 });
  expect(findLine(wide, third)).toBe(2);
  expect(findLine(wide, narrow[0] as LibraryLine)).toBe(0);
  expect(findLine(libraryLines([section({ b: tiles(4) })], 2), third)).toBe(-1);
});

test.each([
  ['the following row', 'b', ['a', 'c'], 'c'],
  ['the previous row if no row follows', 'c', ['a', 'b'], 'b'],
  ['the same row if it only got shorter', 'b', ['a', 'b', 'c'], 'b'],
])('after a filter removes the line in view, findNearestRow returns %s', (_, seen, kept, expected) => {
  const list = (rows: string[], count: number) =>
    libraryLines([section(Object.fromEntries(rows.map(row => [row, tiles(count)])))], 2);
  const before = list(['a', 'b', 'c'], 4);
  const secondLine = before.find(({ id }) => id === `major ${seen} 2`) as LibraryLine;
  const after = list(kept, 1);
  expect(after[findNearestRow(after, before, secondLine)]?.id).toBe(`major ${expected} 0`);
});
