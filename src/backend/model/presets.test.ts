import { expect, test } from 'vitest';
import { englishTexts } from '../../l10n/texts';
import { MajorChordType } from '../../theory/chords/chord_type';
import { ArpeggioPresets } from './arpeggio_presets';
import { ChordPreset } from './chord_preset';
import { ChordPresets } from './chord_presets';
import { LibraryPreset } from './library_preset';
import { ProgressionPresets } from './progression_presets';
import { ScalePresets } from './scale_presets';

const [first, withVariants] = ChordPresets.values as [ChordPreset, ChordPreset];

test('the built-in presets of a library page have different names, and the first preset is called "Default"', () => {
  const pages = [ChordPresets, ScalePresets, ArpeggioPresets, ProgressionPresets];
  const names = pages.map(({ values }) => [...values].map(({ nameBuilder }) => nameBuilder?.(englishTexts)));
  for (const page of names) {
    expect(page[0]).toBe('Default');
    expect(new Set(page).size).toBe(page.length);
  }
});

test('presets are equal if their contents are equal, whatever their names', () => {
  expect(LibraryPreset.from(first, 'Mine').equals(first)).toBe(true);
  expect(withVariants.equals(first)).toBe(false);
  const random = ProgressionPresets.values.slice(3, 5);
  const [some, compatible] = random.map(preset => LibraryPreset.from(preset));
  expect(some && random[0]?.equals(some)).toBe(true);
  expect(compatible && random[0]?.equals(compatible)).toBe(false);
});

test('a saved chord preset without a list of chord types selects no chords', () => {
  const state = { synced: true, deleted: false, created: 1, updated: 1 };
  const empty = ChordPreset.modelSchema.load({ name: 'Empty' }, state, true);
  expect(empty?.subChordTypes).toEqual(new Set());
  expect(empty?.dump('local', true).chord_types).toBe(
    '{"ChordType.major":[],"ChordType.minor":[],"ChordType.misc":[],"ChordType.dominant":[],"ChordType.altered":[],"ChordType.minorMajor7":[]}',
  );
  const decoded = { chord_types: { 'ChordType.major': ['MajorChordType.maj'] } };
  expect(ChordPreset.modelSchema.load(decoded, state)?.subChordTypes).toEqual(new Set([MajorChordType.maj]));
  expect(ChordPreset.modelSchema.load({ chord_sort: '{"primary' }, state, true)).toBeUndefined();
});
