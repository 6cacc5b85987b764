import type { AppLocalizations } from '../../l10n/app_localizations';
import { capitalizedName, type Name } from '../../l10n/name';
import { setEquals } from '../../utils/sets';
import { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';
import type { ChordNameOptions } from './chord_inversion';
import {
  AlteredChordType,
  ChordType,
  chordLabel,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
  MiscChordType,
  type NamedChordType,
  type SubChordType,
} from './chord_type';

const { maj2, min3, maj3, p4, dim5, aug5, maj6, dim7, min7, maj7, maj9 } = ChordInterval;

/**
 * Chord type with any combination of intervals. Its name consists of the most similar named chord type and the
 * additional intervals: "dim7♭9".
 */
export class AnyChordType implements SubChordType {
  /** 13sus4 chord with an eleventh. The named chord type `dom13Sus4` has no eleventh. */
  static readonly dom13Sus4With11 = new AnyChordType(ChordInterval.formula('R 4 5 ♭7 9 11 13'), {
    customExt: '13sus4',
    customName: DominantChordType.dom13Sus4,
  });

  readonly intervals: ReadonlySet<ChordInterval>;
  readonly customExt: string | undefined;
  readonly customName: Name | undefined;
  /** Higher than the rank of every named chord type, so that lists show unnamed chord types last. */
  readonly rank = 1000;

  constructor(intervals: Iterable<ChordInterval>, names: { customExt?: string; customName?: Name } = {}) {
    this.intervals = new Set(intervals);
    this.customExt = names.customExt;
    this.customName = names.customName;
  }

  get isExtended(): boolean {
    return ChordInterval.areExtended(this.intervals);
  }

  get ext(): string {
    if (this.customExt !== undefined) return this.customExt;
    const { closest } = this;
    return (closest?.ext ?? '') + this.symbolsBeyond(closest?.intervals);
  }

  inSentence(texts: AppLocalizations): string {
    if (this.customName) return this.customName.inSentence(texts);
    const { closest } = this;
    const beyond = this.symbolsBeyond(closest?.intervals ?? new Set([ChordInterval.root]));
    return (closest?.inSentence(texts) ?? '') + beyond;
  }

  str(texts: AppLocalizations): string {
    return capitalizedName(this, texts);
  }

  title(_texts: AppLocalizations, key: MusicNote): string {
    return key.symbol + this.ext;
  }

  subtitle(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string {
    return chordLabel(texts, key, this, options);
  }

  matchesChord({ subChordType }: { subChordType: SubChordType }): boolean {
    return setEquals(subChordType.intervals, this.intervals);
  }

  matchesArpeggio({ subChordType }: { subChordType: SubChordType }): boolean {
    return setEquals(subChordType.intervals, this.intervals);
  }

  /**
   * Named chord type that is most similar to this type. The third is decisive: a chord with a major third is never
   * named after a minor chord.
   */
  get closest(): NamedChordType | undefined {
    const has = (interval: ChordInterval) => this.intervals.has(interval);
    const top = last(this.intervals);
    const sameTop = (types: readonly NamedChordType[]) => types.find(type => last(type.intervals) === top);

    if (has(maj3)) {
      if (has(aug5)) return AlteredChordType.aug;
      if (has(min7)) return sameTop(ChordType.dominant.subTypes) ?? DominantChordType.dom7;
      if (has(maj6)) return has(maj9) ? MajorChordType.maj69 : MajorChordType.maj6;
      if (has(maj9) && !has(maj7)) return MajorChordType.add9;
      return sameTop(ChordType.major.subTypes) ?? MajorChordType.maj;
    }
    if (has(min3)) {
      if (has(maj7)) return sameTop(ChordType.minorMajor7.subTypes) ?? MinorMajor7ChordType.minMaj7;
      if (has(dim5)) {
        if (has(min7)) return AlteredChordType.min7Flat5;
        return has(dim7) ? AlteredChordType.dim7 : AlteredChordType.dim;
      }
      if (has(maj6)) return has(maj9) ? MinorChordType.min69 : MinorChordType.min6;
      if (has(maj9) && !has(min7)) return MinorChordType.minAdd9;
      return sameTop(ChordType.minor.subTypes) ?? MinorChordType.min;
    }
    if (has(maj2)) return MiscChordType.sus2;
    if (!has(p4)) return undefined;
    if (!has(min7)) return MiscChordType.sus4;
    const suspended = ChordType.dominant.subTypes.filter(type => type.intervals.has(p4));
    return sameTop(suspended) ?? DominantChordType.dom7Sus4;
  }

  private symbolsBeyond(named: ReadonlySet<ChordInterval> = new Set()): string {
    return [...this.intervals]
      .filter(interval => !named.has(interval))
      .map(interval => interval.symbol)
      .join('');
  }
}

function last(intervals: ReadonlySet<ChordInterval>): ChordInterval | undefined {
  return [...intervals].at(-1);
}
