/*
 * Maps each chord quality of a progression to the concrete chord types that may stand in for it.
 * The notation reader picks a quality from the case of the numeral and the symbol after it,
 * ProgressionElement takes the case of its numeral from the quality, and subChordTypes offers the
 * choices for playing. The order within each list carries meaning, because the first type
 * represents the plain form of the chord.
 */
import { Enumeration, enumerate } from '../../utils/enumeration';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
  MiscChordType,
  type SubChordType,
} from '../chords/chord_type';

/**
 * Shared by dominant, which appends these to its plain types, and dominantAlt, which has nothing
 * else. It must be defined above the class, whose static fields read it as soon as the class is
 * evaluated. The first item is also the plainest chord of dominantAlt, so reordering the list
 * changes that.
 */
const alteredDominants = [
  AlteredChordType.dom7Flat5,
  AlteredChordType.dom7Flat9,
  AlteredChordType.dom13Flat9,
  AlteredChordType.dom7Flat5Flat9,
  AlteredChordType.dom7Flat5Sharp9,
  AlteredChordType.dom7Sharp5,
  AlteredChordType.dom7Sharp9,
  AlteredChordType.dom13Sharp9,
  AlteredChordType.dom7Sharp5Flat9,
  AlteredChordType.dom7Sharp5Sharp9,
];

/**
 * Quality of a chord in a progression, such as "minor 7", with the chord types that can be played for it. The first
 * chord type is the simplest.
 */
export class ProgressionElementQuality extends Enumeration {
  static readonly major = new ProgressionElementQuality('', 'upper', [
    MajorChordType.maj,
    MajorChordType.maj6,
    MajorChordType.maj7,
    MajorChordType.maj9,
    MajorChordType.maj13,
    MajorChordType.add9,
    MajorChordType.maj69,
  ]);
  /**
   * Written "(7)" in the notation but shown without a symbol, like major. The triad comes first,
   * so I(7) in the key of A has the plain form A, with A7 and larger chords as alternatives.
   */
  static readonly majorDominant = new ProgressionElementQuality('', 'upper', [
    MajorChordType.maj,
    DominantChordType.dom7,
    DominantChordType.dom9,
    DominantChordType.dom11,
    DominantChordType.dom13,
  ]);
  static readonly major6 = new ProgressionElementQuality('6', 'upper', [
    MajorChordType.maj6,
    MajorChordType.maj69,
  ]);
  /**
   * The notation spells this "69", because a slash there introduces an inversion. The slash
   * appears in the displayed symbol only.
   */
  static readonly major69 = new ProgressionElementQuality('6/9', 'upper', [MajorChordType.maj69]);
  static readonly majorAdd9 = new ProgressionElementQuality('add9', 'upper', [MajorChordType.add9]);
  static readonly major7 = new ProgressionElementQuality('M7', 'upper', [
    MajorChordType.maj7,
    MajorChordType.maj9,
    MajorChordType.maj13,
  ]);
  static readonly major9 = new ProgressionElementQuality('M9', 'upper', [MajorChordType.maj9]);
  /**
   * Has the same empty symbol as major, so only the lower case of the numeral tells "i" from "I".
   */
  static readonly minor = new ProgressionElementQuality('', 'lower', [
    MinorChordType.min,
    MinorChordType.min6,
    MinorChordType.min7,
    MinorChordType.min9,
    MinorChordType.min11,
    MinorChordType.min13,
    MinorChordType.minAdd9,
    MinorChordType.min69,
  ]);
  static readonly minor6 = new ProgressionElementQuality('6', 'lower', [
    MinorChordType.min6,
    MinorChordType.min69,
  ]);
  static readonly minor69 = new ProgressionElementQuality('6/9', 'lower', [MinorChordType.min69]);
  static readonly minorAdd9 = new ProgressionElementQuality('add9', 'lower', [MinorChordType.minAdd9]);
  static readonly minor7 = new ProgressionElementQuality('7', 'lower', [
    MinorChordType.min7,
    MinorChordType.min9,
    MinorChordType.min11,
    MinorChordType.min13,
  ]);
  static readonly minor9 = new ProgressionElementQuality('9', 'lower', [MinorChordType.min9]);
  static readonly minor7flat5 = new ProgressionElementQuality('ø7', 'lower', [AlteredChordType.min7Flat5]);
  static readonly fifth = new ProgressionElementQuality('5', 'upper', [MiscChordType.fifth]);
  static readonly sus2 = new ProgressionElementQuality('sus2', 'upper', [MiscChordType.sus2]);
  static readonly sus4 = new ProgressionElementQuality('sus4', 'upper', [MiscChordType.sus4]);
  /**
   * The four unaltered types come first, so V7 has a plain seventh chord as its simplest form and
   * the altered ones as later choices.
   */
  static readonly dominant = new ProgressionElementQuality('7', 'upper', [
    DominantChordType.dom7,
    DominantChordType.dom9,
    DominantChordType.dom11,
    DominantChordType.dom13,
    ...alteredDominants,
  ]);
  static readonly dominant9 = new ProgressionElementQuality('9', 'upper', [DominantChordType.dom9]);
  static readonly dominant13 = new ProgressionElementQuality('13', 'upper', [
    DominantChordType.dom13,
    AlteredChordType.dom13Flat9,
    AlteredChordType.dom13Sharp9,
  ]);
  static readonly dominantSus4 = new ProgressionElementQuality('7sus4', 'upper', [
    DominantChordType.dom7Sus4,
    DominantChordType.dom9Sus4,
    DominantChordType.dom13Sus4,
  ]);
  static readonly dominantAlt = new ProgressionElementQuality('7alt', 'upper', alteredDominants);
  /**
   * A subset of alteredDominants: those with a flat ninth, whatever happens to the fifth.
   */
  static readonly dominantFlat9 = new ProgressionElementQuality('7♭9', 'upper', [
    AlteredChordType.dom7Flat9,
    AlteredChordType.dom13Flat9,
    AlteredChordType.dom7Flat5Flat9,
    AlteredChordType.dom7Sharp5Flat9,
  ]);
  static readonly diminished = new ProgressionElementQuality('o', 'lower', [AlteredChordType.dim]);
  static readonly diminished7 = new ProgressionElementQuality('o7', 'lower', [AlteredChordType.dim7]);
  static readonly augmented = new ProgressionElementQuality('+', 'upper', [AlteredChordType.aug]);
  /**
   * Shares the symbol "M7" with major7. The numeral decides: "IM7" is a major seventh chord, "iM7"
   * a minor chord with a major seventh.
   */
  static readonly minorMajor7 = new ProgressionElementQuality('M7', 'lower', [
    MinorMajor7ChordType.minMaj7,
    MinorMajor7ChordType.minMaj9,
    MinorMajor7ChordType.minMaj11,
    MinorMajor7ChordType.minMaj13,
  ]);
  static readonly minorMajor9 = new ProgressionElementQuality('M9', 'lower', [MinorMajor7ChordType.minMaj9]);
  /**
   * A test compares this list with the qualities used in the library, so a new constant needs a
   * progression that uses it or an exception in that test.
   */
  static readonly values = enumerate('ProgressionElementQuality', ProgressionElementQuality);

  /**
   * Iterates in the order of the constructor's list, since a Set keeps insertion order. Callers
   * may rely on the first item being the simplest.
   */
  readonly subChordTypes: ReadonlySet<SubChordType>;

  private constructor(
    /** Symbol after the Roman numeral: "M7" in "IM7". */
    readonly symbol: string,
    /** Case of the Roman numeral: upper for major chords (IV), lower for minor chords (iv). */
    readonly numeralCase: 'upper' | 'lower',
    subChordTypes: readonly SubChordType[],
  ) {
    super();
    // Copies the list, so qualities built from the same array still have separate sets.
    this.subChordTypes = new Set(subChordTypes);
  }
}
