import type { AppLocalizations } from '../../l10n/app_localizations';
import type { MusicNote } from '../notes/music_note';
import type { SortableEnum } from '../sortable_enum';
import type { ChordInversion, ChordNameOptions } from './chord_inversion';
import type { ChordType, SubChordType } from './chord_type';
import type { ChordVoicing } from './chord_voicing';
import type { ChordPositionType, ChordVoicingType } from './chord_voicing_type';

/** Entry of the chord library: the voicings of a chord type in one inversion at one position, in the key of A. */
export class ChordVariant {
  readonly voicingType: ChordVoicingType;

  constructor(
    readonly position: ChordPositionType,
    readonly chordType: ChordType,
    readonly subChordType: SubChordType,
    readonly inversion: ChordInversion,
    /** Ways to finger the chord. The chord list shows the first one. */
    readonly voicings: readonly ChordVoicing[],
  ) {
    this.voicingType = position.system;
  }

  /** Returns the chord's sort key for the chord list, where the chords nearest to the nut come first. */
  rank(key: MusicNote): number {
    const [main] = this.voicings;
    if (!main) throw new RangeError('A chord without voicings has no rank');
    return main.translated(key).lowestFret * 10_000_000 + this.rankNoKey;
  }

  /**
   * Number that sorts chords in the same way in all keys: by chord type, then by kind of voicing, then by inversion.
   */
  get rankNoKey(): number {
    return this.subChordType.rank * 10_000 + this.voicingType.index * 100 + this.inversion.index;
  }
}

/** Group of chords that is a section or a row in the chord list, such as a chord type or an inversion. */
export interface ChordGroup extends SortableEnum {
  title(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string;
  subtitle(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string;
  matchesChord(chord: ChordVariant): boolean;
}
