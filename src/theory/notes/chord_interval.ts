import type { AppLocalizations } from '../../l10n/app_localizations';
import { NamedEnumeration } from '../../l10n/named_enumeration';
import type { TextKey } from '../../l10n/text_key';
import { enumerate } from '../../utils/enumeration';
import { modulo } from '../../utils/modulo';
import { MusicNote } from './music_note';

/** Symbol that replaces the accidental in simplified note names: "E␣" means E, E♭ or E♯. */
const openAccidental = '␣';

/** Accidentals by the number of semitones that they add to a note: −1 for a flat. */
const accidentalSigns: Readonly<Record<number, string>> = { [-2]: '𝄫', [-1]: '♭', 0: '', 1: '♯', 2: '𝄪' };

/**
 * Interval between a root and another note. The first 25 members are sorted by size, from 0 to 24 semitones. Other
 * names for the same sizes follow, such as ♯2 for ♭3. The last member is `unknown`.
 */
export class ChordInterval extends NamedEnumeration {
  static readonly root = new ChordInterval('R', 0, 'enumChordIntervalRoot');
  static readonly min2 = new ChordInterval('♭2', 1, 'enumChordIntervalMin2');
  static readonly maj2 = new ChordInterval('2', 2, 'enumChordIntervalMaj2');
  static readonly min3 = new ChordInterval('♭3', 3, 'enumChordIntervalMin3');
  static readonly maj3 = new ChordInterval('3', 4, 'enumChordIntervalMaj3');
  static readonly p4 = new ChordInterval('4', 5, 'enumChordIntervalP4');
  static readonly dim5 = new ChordInterval('♭5', 6, 'enumChordIntervalDim5');
  static readonly p5 = new ChordInterval('5', 7, 'enumChordIntervalP5');
  static readonly min6 = new ChordInterval('♭6', 8, 'enumChordIntervalMin6');
  static readonly maj6 = new ChordInterval('6', 9, 'enumChordIntervalMaj6');
  static readonly min7 = new ChordInterval('♭7', 10, 'enumChordIntervalMin7');
  static readonly maj7 = new ChordInterval('7', 11, 'enumChordIntervalMaj7');
  static readonly octave = new ChordInterval('8', 12, 'enumChordIntervalOctave');
  static readonly min9 = new ChordInterval('♭9', 13, 'enumChordIntervalMin9');
  static readonly maj9 = new ChordInterval('9', 14, 'enumChordIntervalMaj9');
  static readonly min10 = new ChordInterval('♭10', 15, 'enumChordIntervalMin10');
  static readonly maj10 = new ChordInterval('10', 16, 'enumChordIntervalMaj10');
  static readonly p11 = new ChordInterval('11', 17, 'enumChordIntervalP11');
  static readonly aug11 = new ChordInterval('♯11', 18, 'enumChordIntervalAug11');
  static readonly p12 = new ChordInterval('12', 19, 'enumChordIntervalP12');
  static readonly min13 = new ChordInterval('♭13', 20, 'enumChordIntervalMin13');
  static readonly maj13 = new ChordInterval('13', 21, 'enumChordIntervalMaj13');
  static readonly min14 = new ChordInterval('♭14', 22, 'enumChordIntervalMin14');
  static readonly maj14 = new ChordInterval('14', 23, 'enumChordIntervalMaj14');
  static readonly doubleOctave = new ChordInterval('15', 24, 'enumChordIntervalDoubleOctave');
  static readonly aug2 = new ChordInterval('♯2', 3, 'enumChordIntervalAug2');
  static readonly dim3 = new ChordInterval('♭♭3', 2, 'enumChordIntervalDim3');
  static readonly dim4 = new ChordInterval('♭4', 4, 'enumChordIntervalDim4');
  static readonly aug4 = new ChordInterval('♯4', 6, 'enumChordIntervalAug4');
  static readonly aug5 = new ChordInterval('♯5', 8, 'enumChordIntervalAug5');
  static readonly aug6 = new ChordInterval('♯6', 10, 'enumChordIntervalAug6');
  static readonly dim7 = new ChordInterval('♭♭7', 9, 'enumChordIntervalDim7');
  static readonly aug9 = new ChordInterval('♯9', 15, 'enumChordIntervalAug9');
  static readonly dim11 = new ChordInterval('♭11', 16, 'enumChordIntervalDim11');
  static readonly dim12 = new ChordInterval('♭12', 18, 'enumChordIntervalDim12');
  static readonly unknown = new ChordInterval('?', -1, 'unknown');

  static readonly values = enumerate('ChordInterval', ChordInterval);

  /** Number of semitones above the root without complete octaves, from 0 to 11: 2 for a ninth. */
  readonly realIndex: number;

  private constructor(
    readonly symbol: string,
    /** Number of semitones above the root, from 0 to 24. `unknown` has −1, which matches no note. */
    readonly realIndexOctave: number,
    textKey: TextKey,
  ) {
    super(textKey);
    this.realIndex = modulo(realIndexOctave, 12);
  }

  /** Converts a number of semitones (0 to 24) to the interval with the most usual name: 3 → ♭3, not ♯2. */
  static ofSemitones(semitones: number): ChordInterval {
    return ChordInterval.values[semitones] as ChordInterval;
  }

  /** Reads a formula such as "R ♭3 5" and returns its intervals in the same order. */
  static formula(symbols: string): ReadonlySet<ChordInterval> {
    return new Set(
      symbols.split(' ').map(symbol => {
        const interval = ChordInterval.values.find(interval => interval.symbol === symbol);
        if (!interval) throw new RangeError(`Unknown interval symbol: ${symbol}`);
        return interval;
      }),
    );
  }

  /**
   * True if an interval is larger than an octave, such as a ninth. Chords with such an interval are called extended.
   */
  static areExtended(intervals: Iterable<ChordInterval>): boolean {
    return [...intervals].some(interval => interval.isCompound);
  }

  /** Interval of the same size with another name, if there is one: ♯2 for ♭3. */
  get alias(): ChordInterval | undefined {
    return ChordInterval.values.find(
      other => other.index > this.index && other.realIndexOctave === this.realIndexOctave,
    );
  }

  /** Interval that makes an octave when added to this interval: a sixth for a third. */
  get inversion(): ChordInterval {
    if (this === ChordInterval.dim5) return ChordInterval.aug4;
    return ChordInterval.ofSemitones(12 - this.realIndex);
  }

  /** True for intervals larger than an octave. */
  get isCompound(): boolean {
    return this.realIndexOctave > 12;
  }

  /** True if the symbol is more than a number: true for ♭3, but false for 3 and for the root. */
  get hasSymbol(): boolean {
    return this !== ChordInterval.root && !/^\d+$/.test(this.symbol);
  }

  /** Returns the note at this interval above a key. The name can have a sharp, but never a flat: D♯ instead of E♭. */
  note(key: MusicNote): MusicNote {
    return MusicNote.aboveA(key.realIndex + this.realIndex);
  }

  /**
   * Returns the correct name, in music theory, of the note at this interval above `key`: the major third above A♯ is
   * C𝄪, not D. With `basicView`, the symbol ␣ replaces the accidental: "C␣".
   */
  theoreticalNoteName(key: MusicNote, { basicView = false }: { basicView?: boolean } = {}): string {
    const { symbol } = this.realIndex === 0 ? key : this.letter(key);
    if (basicView) return symbol + openAccidental;
    if (this.realIndex === 0) return symbol;
    const sign = accidentalSigns[this.accidental(key)];
    return sign === undefined ? this.enharmonicNoteName(key) : symbol + sign;
  }

  /**
   * Returns a name with at most one accidental for the note at this interval above the key: the ♭5 of D♭ is G, not
   * A𝄫.
   */
  plainNoteName(key: MusicNote): string {
    return Math.abs(this.accidental(key)) > 1 ? this.enharmonicNoteName(key) : this.theoreticalNoteName(key);
  }

  /**
   * Returns the simplest name of the note at this interval above the key. If an accidental is necessary, flat keys
   * such as B♭ use a flat, and all other keys a sharp.
   */
  private enharmonicNoteName(key: MusicNote): string {
    const note = this.note(key);
    return ((key !== key.source && note.flat) || note).symbol;
  }

  /**
   * Returns the accidental of the note at this interval above the key, in semitones: 1 for a sharp, −2 for a double
   * flat.
   */
  accidental(key: MusicNote): number {
    const semitones = this.note(key).realIndex - this.letter(key).realIndex;
    return modulo(semitones + 6, 12) - 6;
  }

  /** Returns the note at this interval above the key, without its accidental: E instead of E♭. */
  private letter(key: MusicNote): MusicNote {
    return MusicNote.naturals[(key.naturalIndex + this.degree - 1) % 7] as MusicNote;
  }

  /** Number in the symbol of the interval: 3 for ♭3. The root has the number 1. */
  get degree(): number {
    return Number(this.symbol.replace(/\D/g, '')) || 1;
  }

  /**
   * Returns the interval from one note to another, or `unknown` if it isn't in `intervals`. If several intervals fit,
   * such as ♭3 and ♯2 from A to C, the first one is returned. With `isOctave`, an interval of an octave or more is
   * preferred.
   */
  static value(
    from: MusicNote,
    to: MusicNote,
    intervals: Iterable<ChordInterval>,
    { isOctave = false }: { isOctave?: boolean } = {},
  ): ChordInterval {
    const simple = modulo(to.realIndex - from.realIndex, 12);
    const compound = simple + 12;
    let found: ChordInterval | undefined;
    for (const interval of intervals) {
      const semitones = interval.realIndexOctave;
      if (semitones === compound) {
        if (isOctave) return interval;
        found ??= interval;
      } else if (semitones === simple) found ??= interval;
    }
    return found ?? ChordInterval.unknown;
  }

  name(texts: AppLocalizations, symbol: boolean): string {
    return symbol ? this.symbol : this.str(texts);
  }
}
