/*
 * Checks which voicings `generateVoicings` selects, using a small hand-made table of chords
 * instead of the library. Results are compared as text made of the chord type and the lowest fret,
 * such as `MajorChordType.maj 1`. Most tests use the root A, for which the voicings stay at the
 * frets given in the table.
 */
import { expect, test } from 'vitest';
import { ChordInversion } from '../theory/chords/chord_inversion';
import { ChordType, DominantChordType, MajorChordType } from '../theory/chords/chord_type';
import { ChordVariant } from '../theory/chords/chord_variant';
import { ChordVoicing } from '../theory/chords/chord_voicing';
import {
  CAGEDChordVoicing,
  type ChordPositionType,
  Drop2ChordVoicing,
} from '../theory/chords/chord_voicing_type';
import { MusicNote } from '../theory/notes/music_note';
import { ProgressionElementQuality } from '../theory/progressions/progression_element_quality';
import { readProgression } from '../theory/progressions/progression_notation';
import { ProgressionVoicingsPreferences } from './progression_voicings_preferences';

/**
 * Only the first two strings are fretted, two frets apart, which is enough to identify a voicing
 * by its lowest fret.
 */
const voicingAt = (lowestFret: number) =>
  new ChordVoicing(lowestFret, lowestFret + 2, null, null, null, null);

const { ePosition, aPosition } = CAGEDChordVoicing;
const { root } = ChordInversion;
/**
 * Fret 7 occurs under both chord types, so a result needs the type as well as the fret. Together
 * the variants offer five different results. Their order matters too, because the later variant
 * wins a tie.
 */
const candidates = [
  new ChordVariant(ePosition, ChordType.dominant, DominantChordType.dom7, root, [voicingAt(3), voicingAt(7)]),
  new ChordVariant(aPosition, ChordType.major, MajorChordType.maj, root, [
    voicingAt(1),
    voicingAt(7),
    voicingAt(9),
  ]),
];
/**
 * Only the quality of `I(7)` in root position has an entry, so a lookup for any other chord finds
 * nothing.
 */
const references = new Map([[ProgressionElementQuality.majorDominant, new Map([[root, candidates]])]]);

function frets(preferences: ProgressionVoicingsPreferences, notation: string, key = MusicNote.a) {
  const progression = readProgression(notation);
  const roots = progression.elements.map(element => element.function.note(key));
  return preferences
    .generateVoicings(progression, references, roots)
    .map(([type, voicing]) => `${type} ${voicing.lowestFret}`);
}

const near = (fret: number | undefined, ...positions: ChordPositionType[]) =>
  new ProgressionVoicingsPreferences(true, true, fret, undefined, new Set(positions));

// Only one main grip of each variant competes: fret 3 for dom7 and fret 1 for maj. Near fret 2
// both are one fret away, and the later one, maj, wins. Near fret 9 the distances are 6 and 8, so
// dom7 wins although maj also has a voicing at fret 9.
test.each([
  ['the voicing nearest to the nut', near(undefined, ePosition, aPosition), 'MajorChordType.maj 1'],
  ['the last of several equally near voicings', near(2, ePosition, aPosition), 'MajorChordType.maj 1'],
  ['the first voicing at a position, not the nearest', near(7, ePosition), 'DominantChordType.dom7 3'],
  [
    'another position if the chord has no voicing at the selected one',
    near(9, Drop2ChordVoicing.eString),
    'DominantChordType.dom7 3',
  ],
])('without a seed, a progression uses %s', (_, preferences, expected) => {
  expect(frets(preferences, 'I(7)')).toEqual([expected]);
});

test('chords with different roots use different voicings to stay near the preferred fret', () => {
  const wanted = near(0, ePosition, aPosition);
  // The chords are A7 and F♯7. For A7, the voicing at fret 1 is nearest to fret 0. For F♯7, all voicings move down by
  // three frets, so the voicing from fret 3 is at fret 0.
  expect(frets(wanted, 'I(7) VI(7)')).toEqual(['MajorChordType.maj 1', 'DominantChordType.dom7 0']);
});

test('the same seed always selects the same voicings, and every voicing can be selected', () => {
  const progression = readProgression(Array(40).fill('I(7)').join(' '));
  const roots = progression.elements.map(() => MusicNote.a);
  const pick = (seed: number) =>
    new ProgressionVoicingsPreferences(true, true, undefined, seed, new Set([ePosition, aPosition]))
      .generateVoicings(progression, references, roots)
      .map(([type, voicing]) => `${type} ${voicing.lowestFret}`);
  expect(pick(0xffffffff)).toEqual(pick(0xffffffff));
  // Five is the two dom7 voicings plus the three maj voicings. The progression repeats one chord
  // 40 times so that a single run has enough draws to reach them all.
  expect(new Set(pick(0xffffffff)).size).toBe(5);
});

test('generateVoicings throws an error if a chord of the progression has no voicings', () => {
  expect(() => frets(near(0), 'I')).toThrow(RangeError);
});
