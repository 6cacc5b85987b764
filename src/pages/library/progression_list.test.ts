import { expect, test } from 'vitest';
import { ProgressionPreset } from '../../backend/model/progression_preset';
import { MusicNote } from '../../enums/music_note';
import { ProgressionBaseScale } from '../../enums/progression_base_scale';
import { ProgressionCategory } from '../../enums/progression_category';
import { ProgressionGenre } from '../../enums/progression_genre';
import { englishTexts } from '../../l10n/texts';
import { readProgression } from '../../library/progression_notation';
import { ProgressionFilter } from '../../types/progression_filter';
import { ProgressionVoicingsPreferences } from '../../types/progression_voicings_preferences';
import { chordRoots, plainKeys } from './progression_chords';
import { progressionSections } from './progression_list';

const { jazz, funk, metal, popRock } = ProgressionGenre;
const { cadence, progression } = ProgressionCategory;
const { major, dorian, lydian } = ProgressionBaseScale;

function list(
  genres: ProgressionGenre[],
  categories: ProgressionCategory[],
  scales: ProgressionBaseScale[],
): Record<string, string[]> {
  const sections = progressionSections({
    preset: ProgressionPreset.noname(
      new Set(genres),
      new ProgressionFilter(new Set(categories), new Set(scales)),
      new ProgressionVoicingsPreferences(false, false, undefined, undefined, new Set()),
    ),
    rootKey: MusicNote.c,
    texts: englishTexts,
    referenceVoicings: undefined,
  });
  return Object.fromEntries(sections.map(({ title, rows }) => [title, rows.map(row => row.title?.() ?? '')]));
}

test('the genres come in the order of the selection, without those that have nothing to show', () => {
  const sections = list([metal, funk, jazz, popRock], [progression], [dorian, lydian]);
  expect(Object.entries(sections)).toEqual([
    ['Funk', ['Dorian Funk', 'Lydian Funk']],
    ['Pop / Rock', ['Lydian Pop']],
  ]);
  expect(list([funk], [cadence], [major])).toEqual({});
});

test.each([
  ['I ♭VII III', MusicNote.e, 'E D A♭'],
  ['I III', MusicNote.e, 'E G♯'],
  ['I ♭VII III', MusicNote.fSharp, 'F♯ E A♯'],
  ['I V', MusicNote.eFlat, 'E♭ B♭'],
])('%s in %s is spelled %s', (notation, key, expected) => {
  const roots = chordRoots(readProgression(notation), key);
  expect(roots.map(({ symbol }) => symbol).join(' ')).toBe(expected);
});

test('without a diagram a chord sounds from its bass upwards', () => {
  const [chord] = readProgression('I/1').elements;
  expect(chord && plainKeys(chord, MusicNote.c)).toEqual([52, 55, 48]);
});
