/*
 * Checks the order of the note names, their letters and the frets at which strings play them.
 */
import { expect, test } from 'vitest';
import { MusicNote } from './music_note';

const { aSharp, aFlat, bFlat, c, e, gFlat, gSharp } = MusicNote;

test('the notes of the chromatic scale are sorted by pitch, and each sharp note also has a flat name', () => {
  expect(MusicNote.chromatic.every(note => note.realIndex === note.index && note.source === note)).toBe(true);
  const sharps = MusicNote.chromatic.filter(note => note.flat);
  // This needs the flat names to be declared in the same order as their sharps.
  expect(sharps.map(note => note.flat)).toEqual(MusicNote.values.slice(12));
  expect(sharps.map(note => note.flat?.source)).toEqual(sharps);
  expect(MusicNote.naturals.map(note => note.symbol).join('')).toBe('ABCDEFG');
});

test('the letter of A♭ is A, although G♯ is another name for the same note', () => {
  expect([aSharp.naturalIndex, bFlat.naturalIndex, aFlat.naturalIndex, gSharp.naturalIndex]).toEqual([
    0, 1, 0, 6,
  ]);
});

test('MusicNote.fret returns the lowest fret of a note on a string, from 0 to 11', () => {
  // C is 3 and the low E string 7: 3 − 7 = −4, which wraps around to fret 8.
  expect([0, 1, 2, 3, 4, 5].map(string => c.fret(string))).toEqual([8, 3, 10, 5, 1, 8]);
  expect([e.fret(0), e.fret(5), gFlat.fret(0)]).toEqual([0, 0, 2]);
  // Strings that don't exist give 0, the same as an open string.
  expect([c.fret(6), c.fret(-1)]).toEqual([0, 0]);
});
