import { expect, test } from 'vitest';
import { MusicNote } from './music_note';

const { a, aSharp, aFlat, bFlat, c, e, g, gFlat, gSharp } = MusicNote;

test('the first twelve notes rise in semitones, and each flat belongs to one sharp', () => {
  expect(MusicNote.values).toHaveLength(17);
  expect(MusicNote.chromatic.every(note => note.realIndex === note.index && note.source === note)).toBe(true);
  const sharps = MusicNote.chromatic.filter(note => note.flat);
  expect(sharps.map(note => note.flat)).toEqual(MusicNote.values.slice(12));
  expect(sharps.map(note => note.flat?.source)).toEqual(sharps);
  expect(MusicNote.naturals.map(note => note.symbol).join('')).toBe('ABCDEFG');
});

test('a flat keeps its own letter', () => {
  expect([aSharp.naturalIndex, bFlat.naturalIndex, aFlat.naturalIndex, gSharp.naturalIndex]).toEqual([
    0, 1, 0, 6,
  ]);
});

test('every note has one fret below the twelfth on each string', () => {
  expect([0, 1, 2, 3, 4, 5].map(string => c.fret(string))).toEqual([8, 3, 10, 5, 1, 8]);
  expect([e.fret(0), e.fret(5), gFlat.fret(0)]).toEqual([0, 0, 2]);
  expect([c.fret(6), c.fret(-1)]).toEqual([0, 0]);
});

test.each([
  ['an octave down rather than past the twelfth fret', [null, [12], [10], [9], [10], null], c, undefined, -9],
  ['to open strings', [[5], [3], [2], [2], [5], [5]], g, undefined, -2],
  ['nowhere in A', [[5, 8], [], null], a, undefined, 0],
  ['down from the eleventh fret', [[11]], bFlat, undefined, -11],
  ['as far up as it is allowed', [[11], [14]], gSharp, 999, 11],
])('moves a shape %s', (_, frets, key, max, shift) => {
  const moved = frets.map(string => (string ? string.map(fret => fret + shift) : null));
  expect(MusicNote.shiftNotes(frets, key, { max })).toEqual([shift, moved]);
});

test('a shape without notes cannot be moved', () => {
  expect(() => MusicNote.shiftNotes([null, []], c)).toThrow(RangeError);
});
