import type { AppLocalizations } from '../../l10n/app_localizations';
import type { MusicNote } from '../notes/music_note';
import type { SortableEnum } from '../sortable_enum';
import type { ChordInversion, ChordNameOptions } from './chord_inversion';
import type { ChordType, SubChordType } from './chord_type';
import type { ChordVoicing } from './chord_voicing';
import type { ChordPositionType, ChordVoicingType } from './chord_voicing_type';

/** An entry of the chord library: a chord in one inversion at one position, with the ways to finger it in A. */
export class ChordVariant {
  readonly voicingType: ChordVoicingType;

  constructor(
    readonly position: ChordPositionType,
    readonly chordType: ChordType,
    readonly subChordType: SubChordType,
    readonly inversion: ChordInversion,
    /** The first stands for the entry. */
    readonly voicings: readonly ChordVoicing[],
  ) {
    this.voicingType = position.system;
  }

  /** The order in the chord list: by the place on the neck in this key, then as `rankNoKey`. */
  rank(key: MusicNote): number {
    const [main] = this.voicings;
    if (!main) throw new RangeError('A chord without voicings has no rank');
    return main.translated(key).lowestFret * 10_000_000 + this.rankNoKey;
  }

  /** The order by chord type, then kind of voicing, then inversion. */
  get rankNoKey(): number {
    return this.subChordType.rank * 10_000 + this.voicingType.index * 100 + this.inversion.index;
  }
}

/** A value that entries of the chord library have in common: the library divides its list by them. */
export interface ChordGroup extends SortableEnum {
  title(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string;
  subtitle(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string;
  matchesChord(chord: ChordVariant): boolean;
}
