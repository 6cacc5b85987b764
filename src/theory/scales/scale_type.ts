/*
 * Defines the scales of the library as constants, grouped into families that give them their place
 * in sorted lists. Each constant turns its formulas into interval sets when its class loads, and
 * ScaleType then takes the finished lists and writes itself into each scale as its family. The
 * scale classes must therefore stand above ScaleType, and a scale's rank can be read only after
 * ScaleType has loaded. Intervals feed the fret generation of scale positions, while rank and
 * matchesScale serve sorting and grouping. Constants are compared by identity, so a copy of a
 * scale would match nothing.
 */
import type { AppLocalizations } from '../../l10n/app_localizations';
import type { TextKey } from '../../l10n/text_key';
import { enumerate } from '../../utils/enumeration';
import { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';
import { SortableEnumeration } from '../sortable_enum';

/** Scale or mode with its intervals, its characteristic notes (`chordTones`) and its alternative English names. */
export abstract class SubScaleType extends SortableEnumeration {
  /**
   * Set by the ScaleType constructor, not here, and undefined until then. With "declare", the
   * compiler accepts the field without an initial value.
   */
  declare readonly family: ScaleType;
  /**
   * Ordered from the root upwards. The number of intervals also matters: positions with three
   * notes per string exist only for exactly seven.
   */
  readonly intervals: ReadonlySet<ChordInterval>;
  /**
   * A subset of the intervals, in the same order.
   */
  readonly chordTones: ReadonlySet<ChordInterval>;
  readonly altNames: ReadonlySet<string>;

  /**
   * Both formulas use the same notation: interval names separated by spaces, with R for the root.
   * Scales without alternative names get an empty set.
   */
  protected constructor(formula: string, chordTones: string, textKey: TextKey, ...altNames: string[]) {
    super(textKey);
    this.intervals = ChordInterval.formula(formula);
    this.chordTones = ChordInterval.formula(chordTones);
    this.altNames = new Set(altNames);
  }

  override get rank(): number {
    // Dorian ♯4 has family 3 and index 3, so its rank is 303. ScalePosition.rank multiplies this
    // by 100 and adds 100000 per system, so ranks must stay below 1000. The ten families reach
    // 900; an eleventh would start at 1000 and mix with the scales of the next system.
    return 100 * this.family.index + this.index;
  }

  override title(texts: AppLocalizations, key: MusicNote): string {
    // The localized text receives the scale itself and decides on word order and case, as in "C
    // bebop major".
    return texts.enumScaleInKey(key.symbol, this);
  }

  /**
   * Overridden because the inherited version leaves out the key. Menu items get the key too, since
   * the options are not used.
   */
  override subtitle(texts: AppLocalizations, key: MusicNote): string {
    return this.title(texts, key);
  }

  matchesScale({ subScaleType }: { subScaleType: SubScaleType }): boolean {
    return subScaleType === this;
  }
}

// biome-ignore format: a table reads best one row a line
export class PentatonicScale extends SubScaleType {
  /**
   * The order of declaration is the sort order within the family. In semitones this scale is 0 2 4
   * 7 9.
   */
  static readonly majorPentatonic = new PentatonicScale('R 2 3 5 6', 'R 3 5', 'enumPentatonicScaleMajorPentatonic');
  static readonly bluesMinor = new PentatonicScale('R ♭3 4 ♭6 ♭7', 'R ♭3 ♭7', 'enumPentatonicScaleBluesMinor', 'Man Gong');
  /**
   * At index 2 in family 0, this scale has rank 2.
   */
  static readonly minorPentatonic = new PentatonicScale('R ♭3 4 5 ♭7', 'R ♭3 5', 'enumPentatonicScaleMinorPentatonic');
  static readonly bluesMajor = new PentatonicScale('R 2 4 5 6', 'R 5 6', 'enumPentatonicScaleBluesMajor');
  static readonly suspendedPentatonic = new PentatonicScale('R 2 4 5 ♭7', 'R 2 4 5', 'enumPentatonicScaleSuspendedPentatonic', 'Egyptian');
  static readonly dominantPentatonic = new PentatonicScale('R 2 3 5 ♭7', 'R 3 5 ♭7', 'enumPentatonicScaleDominantPentatonic', 'Mixolydian pentatonic');
  static readonly japanese = new PentatonicScale('R 2 4 5 6', 'R 5 6', 'enumPentatonicScaleJapanese');
  /**
   * Has to follow the scales, because static fields are initialized from top to bottom and a scale
   * declared below would not exist yet.
   */
  static readonly values = enumerate('PentatonicScale', PentatonicScale);
}

// biome-ignore format: a table reads best one row a line
export class DiatonicScale extends SubScaleType {
  /**
   * The scales of this family are declared in mode order: each starts one note later in the major
   * scale. The tests derive the expected steps from this order, so a new order would break them.
   */
  static readonly major = new DiatonicScale('R 2 3 4 5 6 7', 'R 3 5 7', 'enumDiatonicScaleMajor', 'Ionian');
  /**
   * The chord tones include the 6, the one note that differs from minor, which has ♭6.
   */
  static readonly dorian = new DiatonicScale('R 2 ♭3 4 5 6 ♭7', 'R ♭3 5 6', 'enumDiatonicScaleDorian', 'Minor ♯6');
  static readonly phrygian = new DiatonicScale('R ♭2 ♭3 4 5 ♭6 ♭7', 'R ♭2 ♭3 5', 'enumDiatonicScalePhrygian', 'Minor ♭2');
  /**
   * Differs from major only in its ♯4, which is therefore among the chord tones.
   */
  static readonly lydian = new DiatonicScale('R 2 3 ♯4 5 6 7', 'R 3 ♯4 5', 'enumDiatonicScaleLydian', 'Major ♯4');
  static readonly mixolydian = new DiatonicScale('R 2 3 4 5 6 ♭7', 'R 3 5 ♭7', 'enumDiatonicScaleMixolydian', 'Major ♭7');
  static readonly minor = new DiatonicScale('R 2 ♭3 4 5 ♭6 ♭7', 'R ♭3 5 ♭7', 'enumDiatonicScaleMinor', 'Aeolian');
  static readonly locrian = new DiatonicScale('R ♭2 ♭3 4 ♭5 ♭6 ♭7', 'R ♭3 ♭5 ♭7', 'enumDiatonicScaleLocrian', 'Minor ♭2♭5');
  static readonly values = enumerate('DiatonicScale', DiatonicScale);
}

// biome-ignore format: a table reads best one row a line
export class MelodicMinorScale extends SubScaleType {
  /**
   * These are modes in order again, built on the steps 2 1 2 2 2 2 1.
   */
  static readonly melodicMinor = new MelodicMinorScale('R 2 ♭3 4 5 6 7', 'R ♭3 5 6 7', 'enumMelodicMinorScaleMelodicMinor',
    'Minor ♮6♮7', 'Major ♭3', 'Ascending melodic minor');
  static readonly dorianFlat2 = new MelodicMinorScale('R ♭2 ♭3 4 5 6 ♭7', 'R ♭2 ♭3 5 6', 'enumMelodicMinorScaleDorianFlat2', 'Phrygian ♯6');
  static readonly lydianAugmented = new MelodicMinorScale('R 2 3 ♯4 ♯5 6 7', 'R 3 ♯4 ♯5 7', 'enumMelodicMinorScaleLydianAugmented');
  static readonly lydianDominant = new MelodicMinorScale('R 2 3 ♯4 5 6 ♭7', 'R 3 ♯4 5 ♭7', 'enumMelodicMinorScaleLydianDominant',
    'Acoustic', 'Mixolydian ♯4', 'Overtone');
  static readonly aeolianDominant = new MelodicMinorScale('R 2 3 4 5 ♭6 ♭7', 'R 3 5 ♭6 ♭7', 'enumMelodicMinorScaleAeolianDominant',
    'Mixolydian ♭6', 'Hindu', 'Descending melodic major');
  static readonly halfDiminished = new MelodicMinorScale('R 2 ♭3 4 ♭5 ♭6 ♭7', 'R ♭3 ♭5 ♭6 ♭7', 'enumMelodicMinorScaleHalfDiminished',
    'Locrian ♯2', 'Aeolian ♭5');
  /**
   * Written with ♭9, ♯9, ♭5 and ♯5 instead of seven different degrees, so some note letters
   * repeat. In semitones it is 0 1 3 4 6 8 10, which still makes seven notes and allows three
   * notes per string.
   */
  static readonly altered = new MelodicMinorScale('R ♭9 ♯9 3 ♭5 ♯5 ♭7', 'R 3 ♭5 ♯5 ♭7', 'enumMelodicMinorScaleAltered',
    'Super Locrian', 'Altered dominant', 'Diminished Whole Tone');
  static readonly values = enumerate('MelodicMinorScale', MelodicMinorScale);
}

// biome-ignore format: a table reads best one row a line
export class HarmonicMinorScale extends SubScaleType {
  /**
   * The step from ♭6 to 7 spans three semitones (8 to 11), and each mode of this family has that
   * wide step in another place.
   */
  static readonly harmonicMinor = new HarmonicMinorScale('R 2 ♭3 4 5 ♭6 7', 'R ♭3 5 7', 'enumHarmonicMinorScaleHarmonicMinor',
    'Minor ♮7', 'Mohammedan');
  static readonly locrianNatural6 = new HarmonicMinorScale('R ♭2 ♭3 4 ♭5 6 ♭7', 'R ♭3 ♭5 6', 'enumHarmonicMinorScaleLocrianNatural6');
  static readonly ionianSharp5 = new HarmonicMinorScale('R 2 3 4 ♯5 6 7', 'R 3 ♯5 7', 'enumHarmonicMinorScaleIonianSharp5', 'Augmented major');
  static readonly dorianSharp4 = new HarmonicMinorScale('R 2 ♭3 ♯4 5 6 ♭7', 'R ♭3 ♯4 5', 'enumHarmonicMinorScaleDorianSharp4',
    'Ukrainian dorian', 'Dorian ♯11', 'Romanian minor');
  static readonly phrygianDominant = new HarmonicMinorScale('R ♭2 3 4 5 ♭6 ♭7', 'R ♭2 3 5', 'enumHarmonicMinorScalePhrygianDominant',
    'Phrygian ♮3', 'Spanish', 'Spanish Phrygian', 'Spanish Gypsy', 'Hijaz', 'Freygish', 'Jewish');
  static readonly lydianSharp2 = new HarmonicMinorScale('R ♯2 3 ♯4 5 6 7', 'R ♯2 3 ♯4 5', 'enumHarmonicMinorScaleLydianSharp2');
  /**
   * ♭4 sounds like 3 (4 semitones) and ♭♭7 like 6 (9 semitones). The spelling gives each of the
   * seven notes its own letter, which a test requires.
   */
  static readonly superLocrianDim7 = new HarmonicMinorScale('R ♭2 ♭3 ♭4 ♭5 ♭6 ♭♭7', 'R ♭2 ♭3 ♭4 ♭5 ♭♭7', 'enumHarmonicMinorScaleSuperLocrianDim7',
    'Altered diminished');
  static readonly values = enumerate('HarmonicMinorScale', HarmonicMinorScale);
}

// biome-ignore format: a table reads best one row a line
export class HarmonicMajorScale extends SubScaleType {
  /**
   * Major with a lowered sixth: 0 2 4 5 7 8 11.
   */
  static readonly harmonicMajor = new HarmonicMajorScale('R 2 3 4 5 ♭6 7', 'R 3 5 ♭6', 'enumHarmonicMajorScaleHarmonicMajor', 'Major ♭6');
  static readonly dorianFlat5 = new HarmonicMajorScale('R 2 ♭3 4 ♭5 6 ♭7', 'R ♭3 ♭5 6', 'enumHarmonicMajorScaleDorianFlat5');
  static readonly phrygianFlat4 = new HarmonicMajorScale('R ♭2 ♭3 ♭4 5 ♭6 ♭7', 'R ♭3 ♭4 5', 'enumHarmonicMajorScalePhrygianFlat4',
    'Altered dominant ♮5');
  static readonly lydianFlat3 = new HarmonicMajorScale('R 2 ♭3 ♯4 5 6 7', 'R ♭3 ♯4 5', 'enumHarmonicMajorScaleLydianFlat3', 'Melodic minor ♯4');
  static readonly mixolydianFlat2 = new HarmonicMajorScale('R ♭2 3 4 5 6 ♭7', 'R ♭2 3 5 ♭7', 'enumHarmonicMajorScaleMixolydianFlat2');
  /**
   * ♯2 and 3 are 3 and 4 semitones above the root, so the wide step comes first here.
   */
  static readonly lydianAugmentedSharp2 = new HarmonicMajorScale('R ♯2 3 ♯4 ♯5 6 7', 'R ♯2 3 ♯4 ♯5', 'enumHarmonicMajorScaleLydianAugmentedSharp2');
  static readonly locrianDim7 = new HarmonicMajorScale('R ♭2 ♭3 4 ♭5 ♭6 ♭♭7', 'R ♭2 ♭3 ♭5 ♭♭7', 'enumHarmonicMajorScaleLocrianDim7');
  static readonly values = enumerate('HarmonicMajorScale', HarmonicMajorScale);
}

// biome-ignore format: a table reads best one row a line
export class DoubleHarmonicMajorScale extends SubScaleType {
  /**
   * Has two steps of three semitones, from ♭2 to 3 (1 to 4) and from ♭6 to 7 (8 to 11).
   */
  static readonly doubleHarmonicMajor = new DoubleHarmonicMajorScale('R ♭2 3 4 5 ♭6 7', 'R ♭2 3 5 ♭6 7', 'enumDoubleHarmonicMajorScaleDoubleHarmonicMajor',
    'Byzantine', 'Arabic', 'Gypsy major', 'Flamenco');
  static readonly lydianSharp2Sharp6 = new DoubleHarmonicMajorScale('R ♯2 3 ♯4 5 ♯6 7', 'R ♯2 3 ♯4 5 ♯6', 'enumDoubleHarmonicMajorScaleLydianSharp2Sharp6');
  static readonly ultraphrygian = new DoubleHarmonicMajorScale('R ♭2 ♭3 ♭4 5 ♭6 ♭♭7', 'R ♭2 ♭3 ♭4 5 ♭♭7', 'enumDoubleHarmonicMajorScaleUltraphrygian');
  static readonly doubleHarmonicMinor = new DoubleHarmonicMajorScale('R 2 ♭3 ♯4 5 ♭6 7', 'R ♭3 ♯4 5 ♭6 7', 'enumDoubleHarmonicMajorScaleDoubleHarmonicMinor',
    'Hungarian minor', 'Gypsy minor');
  static readonly oriental = new DoubleHarmonicMajorScale('R ♭2 3 4 ♭5 6 ♭7', 'R ♭2 3 4 ♭5 6', 'enumDoubleHarmonicMajorScaleOriental');
  static readonly ionianSharp2Sharp5 = new DoubleHarmonicMajorScale('R ♯2 3 4 ♯5 6 7', 'R ♯2 3 4 ♯5 7', 'enumDoubleHarmonicMajorScaleIonianSharp2Sharp5');
  /**
   * ♭♭3 is 2 semitones above the root, just one above ♭2, and keeps the third letter in use.
   */
  static readonly locrianDim3Dim7 = new DoubleHarmonicMajorScale('R ♭2 ♭♭3 4 ♭5 ♭6 ♭♭7', 'R ♭2 ♭♭3 ♭5 ♭6 ♭♭7', 'enumDoubleHarmonicMajorScaleLocrianDim3Dim7');
  static readonly values = enumerate('DoubleHarmonicMajorScale', DoubleHarmonicMajorScale);
}

// biome-ignore format: a table reads best one row a line
export class BebopScale extends SubScaleType {
  /**
   * Bebop scales have eight notes, so they have no positions with three notes per string. Here ♯5
   * fills the gap between 5 and 6 (7, 8, 9).
   */
  static readonly bebopMajor = new BebopScale('R 2 3 4 5 ♯5 6 7', 'R 3 5 ♯5 7', 'enumBebopScaleMajor');
  /**
   * ♭4 and 4 are neighbours at 4 and 5 semitones. This has the notes of the dominant bebop scale
   * started from its fifth, but the order of declaration does not follow modes in this family.
   */
  static readonly bebopDorian = new BebopScale('R 2 ♭3 ♭4 4 5 6 ♭7', 'R ♭3 ♭4 5 6', 'enumBebopScaleDorian');
  static readonly bebopMelodicMinor = new BebopScale('R 2 ♭3 4 5 ♯5 6 7', 'R ♭3 5 ♯5 7', 'enumBebopScaleMelodicMinor');
  static readonly bebopHarmonicMinor = new BebopScale('R 2 ♭3 4 5 ♭6 ♭7 7', 'R ♭3 5 ♭7 7', 'enumBebopScaleHarmonicMinor');
  static readonly bebopDominant = new BebopScale('R 2 3 4 5 6 ♭7 7', 'R 3 5 ♭7 7', 'enumBebopScaleDominant');
  static readonly values = enumerate('BebopScale', BebopScale);
}

// biome-ignore format: a table reads best one row a line
export class BluesScale extends SubScaleType {
  /**
   * The minor pentatonic scale with ♭5 added between 4 and 5, which makes six notes: 0 3 5 6 7 10.
   */
  static readonly blues = new BluesScale('R ♭3 4 ♭5 5 ♭7', 'R ♭3 ♭5 5', 'enumBluesScale');
  static readonly values = enumerate('BluesScale', BluesScale);
}

// biome-ignore format: a table reads best one row a line
export class DiminishedScale extends SubScaleType {
  /**
   * Steps of 2 and 1 alternate: 0 2 3 5 6 8 9 11. The pattern repeats after two steps, so this
   * family has just two different modes.
   */
  static readonly fullyDiminished = new DiminishedScale('R 9 ♭3 11 ♭5 ♯5 ♭♭7 7', 'R ♭3 ♭5 ♯5 ♭♭7', 'enumDiminishedScaleFullyDiminished', 'Whole-half');
  /**
   * The same alternation started with the short step: 0 1 3 4 6 7 9 10.
   */
  static readonly dominantDiminished = new DiminishedScale('R ♭9 ♯9 3 ♭5 5 13 ♭7', 'R 3 ♭5 5 ♭7', 'enumDiminishedScaleDominantDiminished',
    'Half-whole');
  static readonly values = enumerate('DiminishedScale', DiminishedScale);
}

// biome-ignore format: a table reads best one row a line
export class WholeToneScale extends SubScaleType {
  /**
   * Every step is two semitones, so starting on another note gives the same pattern and one entry
   * covers all modes. All six notes are chord tones.
   */
  static readonly wholeTone = new WholeToneScale('R 9 3 ♭5 ♯5 ♭7', 'R 9 3 ♭5 ♯5 ♭7', 'enumWholeToneScale');
  static readonly values = enumerate('WholeToneScale', WholeToneScale);
}

/** Families of scales, such as "Pentatonic". A family consists of a scale and its modes. */
export class ScaleType extends SortableEnumeration {
  /**
   * The order of the families sets the hundreds of each scale's rank, so moving one reorders the
   * library lists.
   */
  static readonly pentatonic = new ScaleType('enumScaleTypePentatonic', PentatonicScale.values);
  static readonly diatonic = new ScaleType('enumScaleTypeDiatonic', DiatonicScale.values);
  static readonly melodicMinor = new ScaleType('enumScaleTypeMelodicMinor', MelodicMinorScale.values);
  static readonly harmonicMinor = new ScaleType('enumScaleTypeHarmonicMinor', HarmonicMinorScale.values);
  static readonly harmonicMajor = new ScaleType('enumScaleTypeHarmonicMajor', HarmonicMajorScale.values);
  static readonly doubleHarmonicMajor = new ScaleType(
    'enumScaleTypeDoubleHarmonicMajor',
    DoubleHarmonicMajorScale.values,
  );
  /**
   * The name of this field shows up in the string form, "ScaleType.bebob", which a test expects.
   */
  static readonly bebob = new ScaleType('enumScaleTypeBebop', BebopScale.values);
  static readonly blues = new ScaleType('enumScaleTypeBlues', BluesScale.values);
  static readonly diminished = new ScaleType('enumScaleTypeDiminished', DiminishedScale.values);
  static readonly wholeTone = new ScaleType('enumScaleTypeWholeTone', WholeToneScale.values);
  static readonly values = enumerate('ScaleType', ScaleType);

  private constructor(
    textKey: TextKey,
    readonly subTypes: readonly SubScaleType[],
  ) {
    super(textKey);
    // Object.assign gets past the readonly modifier, which exists only at compile time. A scale
    // must be in one family only, because a second family would overwrite the first.
    for (const scale of subTypes) Object.assign(scale, { family: this });
  }

  matchesScale({ scaleType }: { scaleType: ScaleType }): boolean {
    // Compares the family stored in the shape, so any scale of this family matches, whatever its
    // key or position.
    return scaleType === this;
  }
}
