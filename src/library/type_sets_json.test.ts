/*
 * Checks the stored form of library selections by writing sets to JSON, reading them back and
 * reading damaged input. Grouped selections and the flat list of genres follow different rules for
 * order, so most expectations compare arrays, where order counts.
 */
import { describe, expect, test } from 'vitest';
import { ArpeggioSystemType } from '../theory/arpeggios/arpeggio_system_type';
import { AnyChordType } from '../theory/chords/any_chord_type';
import { DominantChordType, MinorChordType, type SubChordType } from '../theory/chords/chord_type';
import {
  CAGEDChordVoicing,
  type ChordPositionType,
  TriadChordVoicing,
} from '../theory/chords/chord_voicing_type';
import { ProgressionGenre } from '../theory/progressions/progression_genre';
import { ScaleSystemType } from '../theory/scales/scale_system_type';
import { ScaleType } from '../theory/scales/scale_type';
import {
  arpeggioPositionTypesFromJson,
  arpeggioPositionTypesToJson,
  chordPositionsFromJson,
  chordPositionsToJson,
  progressionGenresFromJson,
  progressionGenresToJson,
  scalePositionTypesFromJson,
  scalePositionTypesToJson,
  subChordTypesToJson,
  subScaleTypesFromJson,
  subScaleTypesToJson,
} from './type_sets_json';

const { cPosition, ePosition } = CAGEDChordVoicing;

test('chord positions are saved as JSON with a separate list for each kind of voicing', () => {
  const positions = new Set<ChordPositionType>([ePosition, cPosition]);
  // Inside a group, the texts keep the order of the selected set, here E before C. Kinds of
  // voicing without a selection are still written, with an empty list.
  expect(JSON.stringify(chordPositionsToJson(positions))).toBe(
    '{"ChordVoicingType.caged":["CAGEDChordVoicing.ePosition","CAGEDChordVoicing.cPosition"],' +
      '"ChordVoicingType.triad":[],"ChordVoicingType.spreadTriad":[],"ChordVoicingType.shell":[],' +
      '"ChordVoicingType.drop2":[],"ChordVoicingType.drop3":[],"ChordVoicingType.drop24":[]}',
  );
  // The order is not the one that was saved: reading goes through the positions of each group in
  // their own order, so C comes before E.
  expect([...chordPositionsFromJson(chordPositionsToJson(positions))]).toEqual([cPosition, ePosition]);
});

// These sets are filled in the order of the groups and their members, which is also the order of
// reading. That is why the arrays can be compared directly.
test('stored scales, scale positions and arpeggio positions are read back unchanged', () => {
  const scales = new Set(ScaleType.values.flatMap(family => family.subTypes));
  expect([...subScaleTypesFromJson(subScaleTypesToJson(scales))]).toEqual([...scales]);
  const scalePositions = new Set(ScaleSystemType.all);
  expect([...scalePositionTypesFromJson(scalePositionTypesToJson(scalePositions))]).toEqual([
    ...scalePositions,
  ]);
  const arpeggios = new Set(ArpeggioSystemType.all);
  expect([...arpeggioPositionTypesFromJson(arpeggioPositionTypesToJson(arpeggios))]).toEqual([...arpeggios]);
});

test('saved library filters contain only chord types that the library offers', () => {
  const types = new Set<SubChordType>([
    AnyChordType.dom13Sus4With11,
    DominantChordType.dom9,
    MinorChordType.min,
  ]);
  // `dom13Sus4With11` is in no family's `subTypes`, so no group picks it up. The minor chord comes
  // first although it was added last, because the lists follow the order of the families.
  expect(Object.values(subChordTypesToJson(types)).flat()).toEqual([
    'MinorChordType.min',
    'DominantChordType.dom9',
  ]);
});

describe('stored selections', () => {
  test('unknown values in a stored selection of chord positions are ignored', () => {
    const stored = {
      'ChordVoicingType.triad': ['TriadChordVoicing.gString', 'CAGEDChordVoicing.cPosition', 7, null],
      'chordVoicingType.caged': ['CAGEDChordVoicing.aPosition'],
      'ChordVoicingType.caged': ['CAGEDChordVoicing.ePosition', 'CAGEDChordVoicing.cPosition'],
    };
    // The C position is ignored under the triads, where it does not belong, but accepted under its
    // own group. The group written with a small "c" is unknown, so the A position is lost. The
    // numbers and null match no text.
    expect([...chordPositionsFromJson(stored)]).toEqual([TriadChordVoicing.gString, cPosition, ePosition]);
  });

  // The group name has to be a known one here, since the value of an unknown group is skipped
  // before anything checks that it is a list.
  test.each([null, 3, true, {}])(
    'reading a stored selection throws an error if a group is %j instead of a list',
    value => {
      expect(() => chordPositionsFromJson({ 'ChordVoicingType.triad': value })).toThrow(TypeError);
    },
  );
});

test('the selected genres of progressions are stored as a list, and read without duplicates', () => {
  const { blues, jazz } = ProgressionGenre;
  const texts = ['ProgressionGenre.jazz', 'jazz', 'ProgressionGenre.jazz', 5, 'ProgressionGenre.blues'];
  // Genres keep the order of the stored texts, with a repeated one at its first place. A text must
  // match in full, so `jazz` without its prefix is dropped, like the number 5.
  expect([...progressionGenresFromJson(texts)]).toEqual([jazz, blues]);
  expect(progressionGenresToJson(new Set([jazz, blues]))).toEqual([
    'ProgressionGenre.jazz',
    'ProgressionGenre.blues',
  ]);
});
