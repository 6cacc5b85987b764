/*
 * Holds the inversions and positions selected for the chord list and converts them to and from
 * stored JSON. The voicing types are derived once, in the constructor, so both sets must be
 * complete when they are passed in.
 */
import { ChordInversion } from '../theory/chords/chord_inversion';
import { type ChordPositionType, ChordVoicingType } from '../theory/chords/chord_voicing_type';
import { type JsonObject, readList, readMember, readObject } from '../utils/json';
import { setEquals } from '../utils/sets';
import { chordPositionsFromJson, chordPositionsToJson } from './type_sets_json';

/** Filter for the chord list: only chords with these inversions and positions are shown. */
export class ChordFilter {
  /** Kinds of chord voicings, such as CAGED, of which the learner has selected at least one position. */
  readonly chordVoicingTypes: ReadonlySet<ChordVoicingType>;

  constructor(
    readonly chordInversions: ReadonlySet<ChordInversion>,
    readonly chordPositions: ReadonlySet<ChordPositionType>,
  ) {
    // The result follows the order of `ChordVoicingType.values`, not the order of selection.
    // Without positions it is empty.
    this.chordVoicingTypes = new Set(
      ChordVoicingType.values.filter(type => type.positions.some(position => chordPositions.has(position))),
    );
  }

  static fromJson(json: unknown): ChordFilter {
    const { chordInversions, chordPositions } = readObject(json);
    // Inversions are stored by their bare member name, such as "root". An unknown name throws an
    // error.
    return new ChordFilter(
      new Set(readList(chordInversions).map(name => readMember(ChordInversion.values, name))),
      chordPositionsFromJson(readObject(chordPositions)),
    );
  }

  toJson(): JsonObject {
    return {
      chordInversions: Array.from(this.chordInversions, inversion => inversion.memberName),
      chordPositions: chordPositionsToJson(this.chordPositions),
    };
  }

  toString(): string {
    return JSON.stringify(this.toJson());
  }

  /**
   * `chordVoicingTypes` needs no comparison because it follows from `chordPositions`.
   */
  equals(other: unknown): boolean {
    return (
      other instanceof ChordFilter &&
      setEquals(other.chordInversions, this.chordInversions) &&
      setEquals(other.chordPositions, this.chordPositions)
    );
  }
}
