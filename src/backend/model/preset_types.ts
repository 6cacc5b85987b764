/** Chord types that the built-in presets of the chord and arpeggio libraries select. */
import {
  AlteredChordType,
  ChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MiscChordType,
  type SubChordType,
} from '../../theory/chords/chord_type';

export const defaultChordTypes: ReadonlySet<SubChordType> = new Set([
  ...MajorChordType.values.slice(0, MajorChordType.maj69.index + 1),
  ...MinorChordType.values,
  ...MiscChordType.values,
  DominantChordType.dom7,
  DominantChordType.dom9,
  DominantChordType.dom11,
  DominantChordType.dom13,
  AlteredChordType.dim,
  AlteredChordType.dim7,
  AlteredChordType.min7Flat5,
  AlteredChordType.aug,
]);

export const allChordTypes: ReadonlySet<SubChordType> = new Set(
  ChordType.values.flatMap(family => family.subTypes),
);
