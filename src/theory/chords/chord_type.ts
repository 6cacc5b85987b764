import type { AppLocalizations } from '../../l10n/app_localizations';
import type { TextKey } from '../../l10n/text_key';
import { enumerate } from '../../utils/enumeration';
import { commonValue } from '../../utils/sets';
import { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';
import { type SortableEnum, SortableEnumeration } from '../sortable_enum';
import type { ChordNameOptions } from './chord_inversion';

/**
 * Type of a chord, such as "maj7". Common chord types belong to the class `NamedChordType`. All other combinations of
 * intervals belong to the class `AnyChordType`.
 */
export interface SubChordType extends SortableEnum {
  /** Family of the chord type, such as "Minor". Undefined for unnamed chord types. */
  readonly family?: ChordType;
  /** Intervals of the chord, sorted from the root upwards. */
  readonly intervals: ReadonlySet<ChordInterval>;
  /** Symbol after the root in a chord name: "maj7" in "Amaj7". */
  readonly ext: string;
  /** True for chords with a ninth or a higher interval. */
  readonly isExtended: boolean;
  subtitle(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string;
  matchesChord(chord: { subChordType: SubChordType }): boolean;
  matchesArpeggio(arpeggio: { subChordType: SubChordType }): boolean;
}

/**
 * Returns the label for a row of chords of the same type. The label includes the bass note if all of them have the
 * same inversion: "Amaj7/C♯".
 */
export function chordLabel(
  texts: AppLocalizations,
  key: MusicNote,
  type: SubChordType,
  { chords = [] }: ChordNameOptions = {},
): string {
  const inversion = commonValue(chords.map(({ inversion }) => inversion));
  return inversion ? inversion.chordName(texts, key, type) : type.title(texts, key);
}

/** Chord type with a standard name, such as "maj7" or "min9". */
export abstract class NamedChordType extends SortableEnumeration implements SubChordType {
  declare readonly family: ChordType;
  readonly intervals: ReadonlySet<ChordInterval>;

  protected constructor(
    readonly ext: string,
    formula: string,
    textKey: TextKey,
  ) {
    super(textKey);
    this.intervals = ChordInterval.formula(formula);
  }

  override get rank(): number {
    return 100 * this.family.index + this.index;
  }

  get isExtended(): boolean {
    return ChordInterval.areExtended(this.intervals);
  }

  override title(_texts: AppLocalizations, key: MusicNote): string {
    return key.symbol + this.ext;
  }

  override subtitle(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string {
    return chordLabel(texts, key, this, options);
  }

  matchesChord({ subChordType }: { subChordType: SubChordType }): boolean {
    return subChordType === this;
  }

  matchesArpeggio({ subChordType }: { subChordType: SubChordType }): boolean {
    return subChordType === this;
  }
}

// biome-ignore format: a table reads best one row a line
export class MajorChordType extends NamedChordType {
  static readonly maj = new MajorChordType('', 'R 3 5', 'enumMajorChordTypeMaj');
  static readonly maj6 = new MajorChordType('6', 'R 3 5 6', 'enumMajorChordTypeMaj6');
  static readonly maj7 = new MajorChordType('maj7', 'R 3 5 7', 'enumMajorChordTypeMaj7');
  static readonly maj9 = new MajorChordType('maj9', 'R 3 5 7 9', 'enumMajorChordTypeMaj9');
  static readonly maj13 = new MajorChordType('maj13', 'R 3 5 7 9 11 13', 'enumMajorChordTypeMaj13');
  static readonly add9 = new MajorChordType('(add9)', 'R 3 5 9', 'enumMajorChordTypeAdd9');
  static readonly maj69 = new MajorChordType('6/9', 'R 3 5 6 9', 'enumMajorChordTypeMaj69');
  static readonly majAddSharp11 = new MajorChordType('(add♯11)', 'R 3 5 ♯11', 'enumMajorChordTypeAddSharp11');
  static readonly maj7Sharp11 = new MajorChordType('maj7♯11', 'R 3 5 7 ♯11', 'enumMajorChordTypeMaj7Sharp11');
  static readonly maj9Sharp11 = new MajorChordType('maj9♯11', 'R 3 5 7 9 ♯11', 'enumMajorChordTypeMaj9Sharp11');
  static readonly maj13Sharp11 = new MajorChordType('maj13♯11', 'R 3 5 7 9 ♯11 13', 'enumMajorChordTypeMaj13Sharp11');
  static readonly values = enumerate('MajorChordType', MajorChordType);
}

// biome-ignore format: a table reads best one row a line
export class MinorChordType extends NamedChordType {
  static readonly min = new MinorChordType('min', 'R ♭3 5', 'enumMinorChordTypeMin');
  static readonly min6 = new MinorChordType('min6', 'R ♭3 5 6', 'enumMinorChordTypeMin6');
  static readonly min7 = new MinorChordType('min7', 'R ♭3 5 ♭7', 'enumMinorChordTypeMin7');
  static readonly min9 = new MinorChordType('min9', 'R ♭3 5 ♭7 9', 'enumMinorChordTypeMin9');
  static readonly min11 = new MinorChordType('min11', 'R ♭3 5 ♭7 9 11', 'enumMinorChordTypeMin11');
  static readonly min13 = new MinorChordType('min13', 'R ♭3 5 ♭7 9 11 13', 'enumMinorChordTypeMin13');
  static readonly minAdd9 = new MinorChordType('min(add9)', 'R ♭3 5 9', 'enumMinorChordTypeMinAdd9');
  static readonly min69 = new MinorChordType('min6/9', 'R ♭3 5 6 9', 'enumMinorChordTypeMin69');
  static readonly values = enumerate('MinorChordType', MinorChordType);
}

// biome-ignore format: a table reads best one row a line
export class MiscChordType extends NamedChordType {
  static readonly sus2 = new MiscChordType('sus2', 'R 2 5', 'enumMiscChordTypeSus2');
  static readonly sus4 = new MiscChordType('sus4', 'R 4 5', 'enumMiscChordTypeSus4');
  static readonly fifth = new MiscChordType('5', 'R 5', 'enumMiscChordTypeFifth');
  static readonly values = enumerate('MiscChordType', MiscChordType);
}

// biome-ignore format: a table reads best one row a line
export class DominantChordType extends NamedChordType {
  static readonly dom7 = new DominantChordType('7', 'R 3 5 ♭7', 'enumDominantChordTypeDom7');
  static readonly dom9 = new DominantChordType('9', 'R 3 5 ♭7 9', 'enumDominantChordTypeDom9');
  static readonly dom11 = new DominantChordType('11', 'R 3 5 ♭7 9 11', 'enumDominantChordTypeDom11');
  static readonly dom13 = new DominantChordType('13', 'R 3 5 ♭7 9 11 13', 'enumDominantChordTypeDom13');
  static readonly dom7Sus4 = new DominantChordType('7sus4', 'R 4 5 ♭7', 'enumDominantChordTypeDom7Sus4');
  static readonly dom9Sus4 = new DominantChordType('9sus4', 'R 4 5 ♭7 9', 'enumDominantChordTypeDom9Sus4');
  static readonly dom13Sus4 = new DominantChordType('13sus4', 'R 4 5 ♭7 9 13', 'enumDominantChordTypeDom13Sus4');
  static readonly values = enumerate('DominantChordType', DominantChordType);
}

// biome-ignore format: a table reads best one row a line
export class AlteredChordType extends NamedChordType {
  static readonly dim = new AlteredChordType('dim', 'R ♭3 ♭5', 'enumAlteredChordTypeDim');
  static readonly dim7 = new AlteredChordType('dim7', 'R ♭3 ♭5 ♭♭7', 'enumAlteredChordTypeDim7');
  static readonly min7Flat5 = new AlteredChordType('min7♭5', 'R ♭3 ♭5 ♭7', 'enumAlteredChordTypeMin7Flat5');
  static readonly dom7Flat5 = new AlteredChordType('7♭5', 'R 3 ♭5 ♭7', 'enumAlteredChordTypeDom7Flat5');
  static readonly dom7Flat9 = new AlteredChordType('7♭9', 'R 3 5 ♭7 ♭9', 'enumAlteredChordTypeDom7Flat9');
  static readonly dom13Flat9 = new AlteredChordType('13♭9', 'R 3 5 ♭7 ♭9 13', 'enumAlteredChordTypeDom13Flat9');
  static readonly dom7Flat5Flat9 = new AlteredChordType('7♭5♭9', 'R 3 ♭5 ♭7 ♭9', 'enumAlteredChordTypeDom7Flat5Flat9');
  static readonly dom7Flat5Sharp9 = new AlteredChordType('7♭5♯9', 'R 3 ♭5 ♭7 ♯9', 'enumAlteredChordTypeDom7Flat5Sharp9');
  static readonly aug = new AlteredChordType('aug', 'R 3 ♯5', 'enumAlteredChordTypeAug');
  static readonly dom7Sharp5 = new AlteredChordType('7♯5', 'R 3 ♯5 ♭7', 'enumAlteredChordTypeDom7Sharp5');
  static readonly dom7Sharp9 = new AlteredChordType('7♯9', 'R 3 5 ♭7 ♯9', 'enumAlteredChordTypeDom7Sharp9');
  static readonly dom13Sharp9 = new AlteredChordType('13♯9', 'R 3 5 ♭7 ♯9 13', 'enumAlteredChordTypeDom13Sharp9');
  static readonly dom7Sharp5Flat9 = new AlteredChordType('7♯5♭9', 'R 3 ♯5 ♭7 ♭9', 'enumAlteredChordTypeDom7Sharp5Flat9');
  static readonly dom7Sharp5Sharp9 = new AlteredChordType('7♯5♯9', 'R 3 ♯5 ♭7 ♯9', 'enumAlteredChordTypeDom7Sharp5Sharp9');
  static readonly values = enumerate('AlteredChordType', AlteredChordType);
}

// biome-ignore format: a table reads best one row a line
export class MinorMajor7ChordType extends NamedChordType {
  static readonly minMaj7 = new MinorMajor7ChordType('minMaj7', 'R ♭3 5 7', 'enumMinorMajor7ChordTypeMinMaj7');
  static readonly minMaj9 = new MinorMajor7ChordType('minMaj9', 'R ♭3 5 7 9', 'enumMinorMajor7ChordTypeMinMaj9');
  static readonly minMaj11 = new MinorMajor7ChordType('minMaj11', 'R ♭3 5 7 9 11', 'enumMinorMajor7ChordTypeMinMaj11');
  static readonly minMaj13 = new MinorMajor7ChordType('minMaj13', 'R ♭3 5 7 9 11 13', 'enumMinorMajor7ChordTypeMinMaj13');
  static readonly values = enumerate('MinorMajor7ChordType', MinorMajor7ChordType);
}

/** Families of chord types, such as "Major" and "Dominant". */
export class ChordType extends SortableEnumeration {
  static readonly major = new ChordType('enumChordTypeMajor', MajorChordType.values);
  static readonly minor = new ChordType('enumChordTypeMinor', MinorChordType.values);
  static readonly misc = new ChordType('enumChordTypeMisc', MiscChordType.values);
  static readonly dominant = new ChordType('enumChordTypeDominant', DominantChordType.values);
  static readonly altered = new ChordType('enumChordTypeAltered', AlteredChordType.values);
  static readonly minorMajor7 = new ChordType('enumChordTypeMinorMajor7', MinorMajor7ChordType.values);
  static readonly values = enumerate('ChordType', ChordType);

  private constructor(
    textKey: TextKey,
    readonly subTypes: readonly NamedChordType[],
  ) {
    super(textKey);
    for (const type of subTypes) Object.assign(type, { family: this });
  }

  matchesChord({ chordType }: { chordType: ChordType }): boolean {
    return chordType === this;
  }

  matchesArpeggio({ chordType }: { chordType: ChordType }): boolean {
    return chordType === this;
  }
}
