import { expect, test } from 'vitest';
import { keyOf, twelveTones } from './tones';

test.each([
  ['A', 45],
  ['B♭', 46],
  ['G♯', 56],
  ['B♯', 48],
  ['C♭', 47],
  ['E2', 40],
  ['A2', 45],
  ['C3', 48],
  ['E6', 88],
])('%s sounds the key %i', (name, key) => {
  expect(keyOf(name)).toBe(key);
});

test('twelve notes sound alike by their sharps and by their flats', () => {
  const keys = (names: string) => twelveTones(names).boxes.map(({ midiKey }) => midiKey);
  expect(keys('A B♭ B C D♭ D E♭ E F G♭ G A♭')).toEqual([45, 46, 47, 48, 49, 50, 51, 52, 53, 54, 55, 56]);
});
