/*
 * Pins the size of every catalogue, so a new or removed enum member needs new numbers here.
 */
import { expect, test } from 'vitest';
import { type SortableKind, valueMap } from './value_map';

// The numbers are the parents and the distinct values below them. They are equal where each value
// is its own parent.
test.each<[SortableKind, number, number]>([
  ['ChordType', 6, 6],
  ['SubChordType', 6, 47],
  ['ArpeggioSystemType', 4, 4],
  ['ArpeggioPositionType', 4, 14],
  ['ChordInversion', 6, 6],
  ['ChordVoicingType', 7, 7],
  ['ChordPositionType', 7, 23],
  ['ScaleType', 10, 10],
  ['SubScaleType', 10, 51],
  ['ScaleSystemType', 5, 5],
  ['ScalePositionType', 5, 19],
  ['ProgressionGenre', 8, 8],
  ['ProgressionCategory', 4, 4],
  ['ProgressionBaseScale', 6, 6],
])('lists everything of the kind %s under its parents', (kind, parents, values) => {
  const map = valueMap(kind);
  expect(map.size).toBe(parents);
  expect(new Set([...map.values()].flatMap(set => [...set])).size).toBe(values);
});

test('nothing is listed without a kind', () => {
  expect(valueMap(undefined).size).toBe(0);
});
