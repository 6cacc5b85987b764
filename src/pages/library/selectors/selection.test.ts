import { expect, test } from 'vitest';
import { LibraryPreset } from '../../../backend/model/library_preset';
import { chordCollection } from '../../../backend/state/preset_collections';
import { englishTexts } from '../../../l10n/texts';
import { CAGEDChordVoicing, TriadChordVoicing } from '../../../theory/chords/chord_voicing_type';
import { freeName, isNameTaken, matchingPreset } from './favorite_rules';
import { inRankOrder, optionMark, toggleOptions } from './option_selection';

test.each([
  ['a whole group', 'abc', 'abcd', 'all'],
  ['part of a group', 'abc', 'bd', 'some'],
  ['none of a group', 'abc', 'd', 'none'],
  ['one value', 'a', 'ab', 'one'],
  ['another value', 'a', 'b', 'none'],
  ['a group without values', '', 'a', 'one'],
])('the mark of %s', (_, values, selected, mark) => {
  expect(optionMark([...values], new Set(selected))).toBe(mark);
});

test.each([
  ['completes a group', 'abc', 'bd', 'abcd'],
  ['empties a full one', 'abc', 'abcd', 'd'],
])('a tap %s', (_, values, selected, result) => {
  expect([...toggleOptions([...values], new Set(selected))].sort().join('')).toBe(result);
});

test('a selection comes back in the order of the library, not of the taps', () => {
  const { cPosition, dPosition } = CAGEDChordVoicing;
  const triad = TriadChordVoicing.values[0] as TriadChordVoicing;
  expect([...inRankOrder(new Set([triad, dPosition, cPosition]))]).toEqual([cPosition, dPosition, triad]);
});

test('the heart knows a selection under any name, the own ones before the built-in ones', () => {
  const { builtIn } = chordCollection;
  const [first, second] = builtIn.values;
  if (!first || !second) throw new Error('There are no built-in presets');
  const mine = LibraryPreset.from(second, 'Mine');
  const presets = { saved: { models: [mine] } as unknown as typeof chordCollection.saved, builtIn };

  expect(matchingPreset(presets, LibraryPreset.from(first))).toEqual({ preset: first, isSaved: false });
  expect(matchingPreset(presets, LibraryPreset.from(second))).toEqual({ preset: mine, isSaved: true });
  expect(['Mine', 'mine', 'Default', 'Standard'].map(name => isNameTaken(presets, name))).toEqual([
    true,
    false,
    true,
    false,
  ]);
});

test('the name that is proposed for a preset is free, also after others were removed', () => {
  const { builtIn } = chordCollection;
  const [preset] = builtIn.values;
  if (!preset) throw new Error('There are no built-in presets');
  const models = ['Preset 2', 'Preset 3'].map(name => LibraryPreset.from(preset, name));
  const saved = { models } as unknown as typeof chordCollection.saved;
  expect(freeName({ saved, builtIn }, englishTexts)).toBe('Preset 4');
});
