/*
 * Checks the rules behind the library menus: row marks, taps, display order, and the matching and
 * naming of presets. The option rules mostly run on single letters in place of musical values,
 * while the preset cases build on the built-in chord presets and can be affected by changes to
 * them.
 */
import { expect, test } from 'vitest';
import { LibraryPreset } from '../../../backend/model/library_preset';
import { chordCollection } from '../../../backend/state/preset_collections';
import { englishTexts } from '../../../l10n/texts';
import { CAGEDChordVoicing, TriadChordVoicing } from '../../../theory/chords/chord_voicing_type';
import { freeName, isNameTaken, matchingPreset } from './favorite_rules';
import { inRankOrder, optionMark, toggleOptions } from './option_selection';

test.each([
  ['a group with all values selected', 'abc', 'abcd', 'all'],
  ['a group with some values selected', 'abc', 'bd', 'some'],
  ['a group with no value selected', 'abc', 'd', 'none'],
  ['a selected value', 'a', 'ab', 'one'],
  ['an unselected value', 'a', 'b', 'none'],
  ['a group without values', '', 'a', 'one'],
])('a menu row for %s shows the correct mark', (_, values, selected, mark) => {
  // Values 'abc' with 'bd' selected give a count of 1 out of 3, hence 'some'. The empty group
  // gives 0 of 0, which passes as complete and, being below 2, yields 'one'.
  expect(optionMark([...values], new Set(selected))).toBe(mark);
});

test.each([
  ['partly selected group selects all of its values', 'abc', 'bd', 'abcd'],
  ['fully selected group deselects its values', 'abc', 'abcd', 'd'],
])('a tap on a %s', (_, values, selected, result) => {
  // Toggling 'abc' on 'bd' leaves the set in the order b, d, a, c, so the letters are sorted
  // before the comparison.
  expect([...toggleOptions([...values], new Set(selected))].sort().join('')).toBe(result);
});

test('selected options are sorted in the order of the menu, not in the order of the taps', () => {
  const { cPosition, dPosition } = CAGEDChordVoicing;
  const triad = TriadChordVoicing.values[0] as TriadChordVoicing;
  // Compared as arrays, because set equality would ignore the order.
  expect([...inRankOrder(new Set([triad, dPosition, cPosition]))]).toEqual([cPosition, dPosition, triad]);
});

test("the learner's own preset takes precedence over a built-in preset with the same selection", () => {
  const { builtIn } = chordCollection;
  const [first, second] = builtIn.values;
  if (!first || !second) throw new Error('Built-in presets are missing');
  const mine = LibraryPreset.from(second, 'Mine');
  const presets = { saved: { models: [mine] } as unknown as typeof chordCollection.saved, builtIn };

  expect(matchingPreset(presets, LibraryPreset.from(first))).toEqual({ preset: first, isSaved: false });
  expect(matchingPreset(presets, LibraryPreset.from(second))).toEqual({ preset: mine, isSaved: true });
  // Case matters, so 'mine' is free beside 'Mine'. 'Default' is taken though no saved preset has
  // that name.
  expect(['Mine', 'mine', 'Default', 'Standard'].map(name => isNameTaken(presets, name))).toEqual([
    true,
    false,
    true,
    false,
  ]);
});

test('the suggested name for a new preset is never the name of an existing preset', () => {
  const { builtIn } = chordCollection;
  const [preset] = builtIn.values;
  if (!preset) throw new Error('Built-in presets are missing');
  const models = ['Preset 2', 'Preset 3'].map(name => LibraryPreset.from(preset, name));
  const saved = { models } as unknown as typeof chordCollection.saved;
  // A number based only on the count of two saved presets, 2 or 3, would collide with one of them.
  expect(freeName({ saved, builtIn }, englishTexts)).toBe('Preset 4');
});
