/*
 * Checks the two ways in which a progression is spelled out: as notes in a key, and as Roman
 * numerals without a key.
 */
import { expect, test } from 'vitest';
import { ChordInversion } from '../chords/chord_inversion';
import { MusicNote } from '../notes/music_note';
import { ProgressionElement } from './progression_element';
import { ProgressionElementDuration } from './progression_element_duration';
import { ProgressionElementFunction as Degree } from './progression_element_function';
import { ProgressionElementQuality as Quality } from './progression_element_quality';

// B♭ with ♭VII gives A♭ although flats are not requested, because the key itself has a flat. The
// last row covers a note without a flat spelling: G stays G.
test.each([
  [MusicNote.c, Degree.flatThree, false, MusicNote.dSharp],
  [MusicNote.c, Degree.flatThree, true, MusicNote.eFlat],
  [MusicNote.bFlat, Degree.flatSeven, false, MusicNote.aFlat],
  [MusicNote.a, Degree.seven, true, MusicNote.aFlat],
  [MusicNote.gSharp, Degree.five, false, MusicNote.dSharp],
  [MusicNote.eFlat, Degree.five, true, MusicNote.bFlat],
  [MusicNote.c, Degree.five, true, MusicNote.g],
])('in the key %s, the degree %s (flats preferred: %s) is the note %s', (key, degree, preferFlat, note) => {
  expect(degree.note(key, preferFlat)).toBe(note);
});

// The accidental keeps its form while the letters follow the quality: ♯IV with a diminished
// seventh becomes "♯iv".
test.each([
  [Degree.flatSeven, Quality.dominant, '♭VII'],
  [Degree.two, Quality.minor7flat5, 'ii'],
  [Degree.sharpFour, Quality.diminished7, '♯iv'],
  [Degree.flatThree, Quality.augmented, '♭III'],
])('the degree %s with the quality %s has the Roman numeral %s', (degree, quality, numeral) => {
  // Inversion and duration are arbitrary here, since str reads neither.
  const element = new ProgressionElement(
    degree,
    quality,
    ChordInversion.first,
    ProgressionElementDuration.full,
  );
  expect(element.str).toBe(numeral);
});
