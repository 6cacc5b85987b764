/*
 * Checks the stored form and the copying of the library settings. The first two tables cover
 * writing, reading back and rejecting JSON for the sort, filter and voicing records. The remaining
 * tests cover missing values, equality, derived voicing types and the independence of copies. The
 * expected texts are the format of settings already stored, so a changed text here means that old
 * settings may no longer load.
 */
import { expect, test } from 'vitest';
import { ChordInversion } from '../theory/chords/chord_inversion';
import {
  CAGEDChordVoicing,
  type ChordPositionType,
  ChordVoicingType,
  Drop2ChordVoicing,
} from '../theory/chords/chord_voicing_type';
import { ProgressionBaseScale } from '../theory/progressions/progression_base_scale';
import { ProgressionCategory } from '../theory/progressions/progression_category';
import { ArpeggioSort } from './arpeggio_sort';
import { ChordFilter } from './chord_filter';
import { ChordSort } from './chord_sort';
import { ArpeggioGroupBy, ChordGroupBy, ScaleGroupBy } from './group_by';
import { ProgressionFilter } from './progression_filter';
import { ProgressionVoicingsPreferences } from './progression_voicings_preferences';
import { ScaleSort } from './scale_sort';

/**
 * Expected JSON of a set of positions. All seven voicing types are written in a fixed order, even
 * those without a selected position. The arguments are raw JSON, so names need their own double
 * quotes.
 */
const positions = (caged: string, drop2 = '') =>
  `{"ChordVoicingType.caged":[${caged}],"ChordVoicingType.triad":[],"ChordVoicingType.spreadTriad":[],` +
  `"ChordVoicingType.shell":[],"ChordVoicingType.drop2":[${drop2}],"ChordVoicingType.drop3":[],` +
  `"ChordVoicingType.drop24":[]}`;

// Undefined values are written as null. Inversions and categories keep the order in which they
// were added to the set: "first" comes before "root" here.
test.each([
  [
    new ChordSort(ChordGroupBy.type, ChordGroupBy.subType, false),
    ChordSort,
    '{"primaryLevel":"type","secondaryLevel":"subType","inlineVariants":false}',
  ],
  [
    new ScaleSort(ScaleGroupBy.scale, ScaleGroupBy.system),
    ScaleSort,
    '{"primaryLevel":"scale","secondaryLevel":"system","inlineVariants":null}',
  ],
  [
    new ArpeggioSort(ArpeggioGroupBy.position, undefined),
    ArpeggioSort,
    '{"primaryLevel":"position","secondaryLevel":null,"inlineVariants":null}',
  ],
  [
    new ChordFilter(
      new Set([ChordInversion.first, ChordInversion.root]),
      new Set([Drop2ChordVoicing.aString, CAGEDChordVoicing.ePosition]),
    ),
    ChordFilter,
    `{"chordInversions":["first","root"],"chordPositions":${positions('"CAGEDChordVoicing.ePosition"', '"Drop2ChordVoicing.aString"')}}`,
  ],
  [
    new ProgressionFilter(
      new Set([ProgressionCategory.progression, ProgressionCategory.cadence]),
      new Set([ProgressionBaseScale.minor]),
    ),
    ProgressionFilter,
    '{"categories":["progression","cadence"],"scales":["minor"]}',
  ],
  [
    new ProgressionVoicingsPreferences(false, false, 0, undefined, new Set([CAGEDChordVoicing.cPosition])),
    ProgressionVoicingsPreferences,
    `{"show":false,"allowCompatible":false,"fret":0,"seed":null,"voicings":${positions('"CAGEDChordVoicing.cPosition"')}}`,
  ],
])('library settings stored as $2 are read back unchanged', (record, type, text) => {
  // Compares the text rather than the object, so the order of the properties counts as well.
  expect(JSON.stringify(record.toJson())).toBe(text);
  expect(record.equals(type.fromJson(JSON.parse(text)))).toBe(true);
});

// Covers missing required values, members of another enumeration, wrong types and wrong
// containers. Bare names are required for levels and inversions, so "ChordGroupBy.type" fails. An
// empty array is not accepted in place of an object.
test.each([
  [ChordSort, '{"secondaryLevel":"type"}'],
  [ChordSort, '{"primaryLevel":"type","secondaryLevel":"system"}'],
  [ChordSort, '{"primaryLevel":"ChordGroupBy.type"}'],
  [ScaleSort, '{"primaryLevel":"scale","inlineVariants":"true"}'],
  [ChordFilter, '{"chordInversions":["ChordInversion.root"],"chordPositions":{}}'],
  [ChordFilter, '{"chordInversions":[],"chordPositions":[]}'],
  [ProgressionFilter, '{"categories":["cadence"]}'],
  [ProgressionFilter, '{"categories":[null],"scales":[]}'],
  [ProgressionVoicingsPreferences, '{"allowCompatible":false,"voicings":{}}'],
  [ProgressionVoicingsPreferences, '{"show":true,"allowCompatible":false,"fret":"5","voicings":{}}'],
  [ProgressionVoicingsPreferences, '[]'],
])('%o throws an error for the invalid JSON %s', (type, text) => {
  // Parsing happens inside the callback, but malformed JSON would throw a SyntaxError and fail the
  // test. The rows must therefore be well-formed JSON with invalid content.
  expect(() => type.fromJson(JSON.parse(text))).toThrow(TypeError);
});

test('stored library settings can be loaded even if optional values are missing', () => {
  // The unknown property `colour` is ignored.
  expect(ChordSort.fromJson({ primaryLevel: 'voicing', colour: 'red' })).toEqual(
    new ChordSort(ChordGroupBy.voicing, undefined, undefined),
  );
  // A fractional fret loses its fraction: 5.9 becomes 5.
  expect(
    ProgressionVoicingsPreferences.fromJson({ show: true, allowCompatible: false, fret: 5.9, voicings: {} }),
  ).toEqual(new ProgressionVoicingsPreferences(true, false, 5, undefined, new Set()));
});

test('sort settings that differ only in `inlineVariants` are equal for scales, but not for chords', () => {
  const { type, subType } = ChordGroupBy;
  expect(new ChordSort(type, subType, true).equals(new ChordSort(type, subType, false))).toBe(false);

  const scales = new ScaleSort(ScaleGroupBy.scale, undefined);
  const inline = ScaleSort.fromJson({ primaryLevel: 'scale', inlineVariants: true });
  // Makes sure that the flag was read, so that the next line really compares true with undefined.
  expect(inline.inlineVariants).toBe(true);
  expect(inline.equals(scales)).toBe(true);
});

test('a chord filter with a CAGED position and a drop 2 position includes both kinds of voicings', () => {
  const filter = new ChordFilter(
    new Set(),
    new Set([Drop2ChordVoicing.aString, CAGEDChordVoicing.ePosition]),
  );
  // The drop 2 position was added first, yet CAGED comes first, as in `ChordVoicingType.values`.
  expect([...filter.chordVoicingTypes]).toEqual([ChordVoicingType.caged, ChordVoicingType.drop2]);
});

test('changing a copy of library settings does not change the original', () => {
  const stored = new ChordSort(ChordGroupBy.type, undefined, false);
  // The fields are mutable, so `from` has to return a new object even if nothing changes.
  ChordSort.from(stored).secondaryLevel = ChordGroupBy.subType;
  expect(stored.secondaryLevel).toBeUndefined();

  const voicings = new Set<ChordPositionType>([CAGEDChordVoicing.cPosition]);
  const preferences = new ProgressionVoicingsPreferences(true, false, 3, 7, voicings);
  // The voicings can come from the source or from the changes, and the set must be copied in both
  // cases.
  for (const changes of [{}, { voicings }]) {
    const copy = ProgressionVoicingsPreferences.from(preferences, changes);
    // The cast only removes the read-only type. If the copy shared its set, this would empty
    // `voicings`.
    (copy.voicings as Set<ChordPositionType>).clear();
  }
  expect(voicings.size).toBe(1);
});

test('a copy of the progression settings keeps the random seed, unless the option `random` is passed', () => {
  const source = new ProgressionVoicingsPreferences(false, false, 3, 7, new Set());
  // Fret 0 must replace 3, so a falsy change may not be treated as a missing one.
  expect(ProgressionVoicingsPreferences.from(source, { show: true, fret: 0 })).toEqual(
    new ProgressionVoicingsPreferences(true, false, 0, 7, new Set()),
  );
  // Passing false clears the seed, whereas leaving `random` out keeps 7.
  expect(ProgressionVoicingsPreferences.from(source, { random: false }).seed).toBeUndefined();
  // Two random seeds could coincide, so nine are drawn and only two of them have to differ.
  const seeds = Array.from(
    { length: 9 },
    () => ProgressionVoicingsPreferences.from(source, { random: true }).seed,
  );
  expect(new Set(seeds).size).toBeGreaterThan(1);
});
