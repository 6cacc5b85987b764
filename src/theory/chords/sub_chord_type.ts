/** What every chord type answers, those of the catalogue and those put together from any intervals. */

import type { AppLocalizations } from '../../l10n/app_localizations';
import { setEquals } from '../../utils/sets';
import { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';
import type { ArpeggioGroup, ChordGroup, SortableEnum, SubtitleOptions } from '../sortable_enum';
import { AnyChordType } from './any_chord_type';
import { ChordInversion } from './chord_inversion';
import { ChordType, NamedChordType } from './chord_type';

export interface SubChordType extends ChordGroup, ArpeggioGroup {
  /** The family whose catalogue it is in. */
  readonly family?: ChordType;
  /** From the root upwards. */
  readonly intervals: ReadonlySet<ChordInterval>;
  /** The symbol behind the root's name: "maj7". */
  readonly ext: string;
  /** Whether it has a ninth or anything higher. */
  readonly isExtended: boolean;
  /** The chord that the tones from this one upwards form, the root being tone 0. It has three tones or more. */
  nestedType(tone: number): SubChordType | undefined;
}

export const SubChordType = {
  /** Whether a value of the library is a chord type. */
  includes(value: SortableEnum | undefined): value is SubChordType {
    return value instanceof NamedChordType || value instanceof AnyChordType;
  },

  isExtended(intervals: Iterable<ChordInterval>): boolean {
    return [...intervals].some(interval => interval.isCompound);
  },

  /** The chord's name in the key, with its bass note where everything listed under it has the same inversion. */
  name(
    texts: AppLocalizations,
    type: SubChordType,
    key: MusicNote,
    { chords, primary }: SubtitleOptions = {},
  ): string {
    const inversion = chords?.[0]?.inversion;
    if (inversion && chords?.every(chord => chord.inversion === inversion)) {
      return inversion.chordName(texts, key, type);
    }
    if (primary instanceof ChordInversion) return primary.chordName(texts, key, type);
    return type.title(texts, key);
  },

  nestedType(type: SubChordType, tone: number): SubChordType | undefined {
    const intervals = [...type.intervals];
    const bass = intervals[tone];
    if (!bass || tone < 1 || tone > intervals.length - 3) return undefined;
    const semitones = new Set(
      intervals.slice(tone).map(interval => interval.realIndexOctave - bass.realIndexOctave),
    );
    const named = ChordType.values
      .flatMap(family => family.subTypes)
      .find(type =>
        setEquals(semitones, new Set([...type.intervals].map(interval => interval.realIndexOctave))),
      );
    return named ?? new AnyChordType([...semitones].map(ChordInterval.ofSemitones));
  },
};
