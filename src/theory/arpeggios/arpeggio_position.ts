import type { ChordType, SubChordType } from '../chords/chord_type';
import { type FretLists, lowestFretOf } from '../neck/frets';
import type { MusicNote } from '../notes/music_note';
import type { SortableEnum } from '../sortable_enum';
import type { ArpeggioPositionType, ArpeggioSystemType } from './arpeggio_system_type';

/** A chord's notes in one key at one place on the neck, to be played one after the other. */
export class ArpeggioPosition {
  readonly lowestFret: number;

  constructor(
    readonly frets: FretLists,
    readonly system: ArpeggioSystemType,
    readonly position: ArpeggioPositionType,
    readonly chordType: ChordType,
    readonly subChordType: SubChordType,
  ) {
    this.lowestFret = lowestFretOf(frets);
  }

  /** Lays the arpeggio out at a position. Nothing when it has no shape there. */
  static generate(
    type: SubChordType,
    key: MusicNote,
    position: ArpeggioPositionType,
  ): ArpeggioPosition | undefined {
    const frets = position.frets(type.intervals, key);
    if (!frets) return undefined;
    if (!type.family)
      throw new RangeError('A chord type without family has no place in the arpeggio library');
    return new ArpeggioPosition(frets, position.system, position, type.family, type);
  }

  /** The order in the arpeggio list: by system, then the place on the neck together with the chord type. */
  get rank(): number {
    return this.system.index * 100_000 + this.lowestFret * 100 + this.subChordType.rank;
  }
}

/** A value that positions of the arpeggio library have in common: the library divides its list by them. */
export interface ArpeggioGroup extends SortableEnum {
  matchesArpeggio(arpeggio: ArpeggioPosition): boolean;
}
