/*
 * Checks which of two names `keyName` picks for a key, given the intervals of the chords shown
 * with it.
 */
import { expect, test } from 'vitest';
import { ChordInterval } from './chord_interval';
import { keyName } from './key_name';
import { MusicNote } from './music_note';

const major = { intervals: ChordInterval.formula('R 3 5') };
const minor = { intervals: ChordInterval.formula('R ♭3 5') };
const dim = { intervals: ChordInterval.formula('R ♭3 ♭5') };
const dim7 = { intervals: ChordInterval.formula('R ♭3 ♭5 ♭♭7') };

// For a diminished chord, A♯ needs two accidentals and B♭ three. Saving one is not enough for A♯,
// so B♭ stays. With ♭♭7, B♭ needs five, and A♯ wins.
test.each([
  ['a major chord', [major], 'B♭ D♭ E♭ F♯ A♭'],
  ['a minor chord', [minor], 'B♭ C♯ E♭ F♯ G♯'],
  ['a major and a minor chord together', [major, minor], 'B♭ C♯ E♭ F♯ A♭'],
  ['a minor sixth', [{ intervals: ChordInterval.formula('R ♭6') }], 'B♭ C♯ E♭ F♯ G♯'],
  ['a diminished chord', [dim], 'B♭ C♯ D♯ F♯ G♯'],
  ['a diminished seventh chord', [dim7], 'A♯ C♯ D♯ F♯ G♯'],
])('for %s, keys with two names have the name that most music books use', (_, shown, names) => {
  const keys = MusicNote.chromatic.filter(({ flat }) => flat);
  expect(keys.map(key => keyName(key, shown).symbol).join(' ')).toBe(names);
});

// Both names need three accidentals here, so the difference is 0.
test('keyName uses `preferFlat` if both names are equally simple, as for F♯ and G♭ major', () => {
  const { fSharp, gFlat } = MusicNote;
  expect([true, false].map(preferFlat => keyName(fSharp, [major], { preferFlat }))).toEqual([gFlat, fSharp]);
});
