/*
 * Checks note names with and without an octave number. B♯ and C♭ belong to the octave of their own
 * letter, so B♯ is 48, the same key as C3.
 */
import { expect, test } from 'vitest';
import { midiKeyOf, twelveTones } from './tones';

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
])('midiKeyOf converts the note name %s to MIDI key %i', (name, key) => {
  expect(midiKeyOf(name)).toBe(key);
});

test('the row of twelve notes from A to A♭ has the MIDI keys 45 to 56', () => {
  const keys = (names: string) => twelveTones(names).boxes.map(({ midiKey }) => midiKey);
  expect(keys('A B♭ B C D♭ D E♭ E F G♭ G A♭')).toEqual([45, 46, 47, 48, 49, 50, 51, 52, 53, 54, 55, 56]);
});
