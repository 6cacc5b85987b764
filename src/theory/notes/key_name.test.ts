import { expect, test } from 'vitest';
import { ChordInterval } from './chord_interval';
import { simplestKeyName } from './key_name';
import { MusicNote } from './music_note';

const { aSharp, bFlat, cSharp, dFlat, fSharp, gFlat, gSharp, aFlat, c } = MusicNote;

test.each([
  [aSharp, 'R 3 5', bFlat],
  [dFlat, 'R ♭3 5', cSharp],
  [gSharp, 'R 3 5 ♭7', aFlat],
  [gSharp, 'R 2 ♭3 4 5 ♭6 ♭7', gSharp],
  [c, 'R ♭3 ♭5 ♭♭7', c],
])('the key %s with the intervals %s is named %s', (key, formula, name) => {
  expect(simplestKeyName(key, { intervals: ChordInterval.formula(formula) })).toBe(name);
});

test('simplestKeyName uses `preferFlat` if both names are equally simple, as for F♯ and G♭ major', () => {
  const major = { intervals: ChordInterval.formula('R 3 5') };
  expect(simplestKeyName(gFlat, major)).toBe(fSharp);
  expect(simplestKeyName(fSharp, major, { preferFlat: true })).toBe(gFlat);
});
