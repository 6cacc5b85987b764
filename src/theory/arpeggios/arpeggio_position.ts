import type { ChordType, SubChordType } from '../chords/chord_type';
import { type FretLists, lowestFretOf } from '../neck/frets';
import type { MusicNote } from '../notes/music_note';
import type { SortableEnum } from '../sortable_enum';
import type { ArpeggioPositionType, ArpeggioSystemType } from './arpeggio_system_type';

/** Arpeggio in one key at one position on the neck: the notes of a chord, played one after another. */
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

  /** Returns the shape of an arpeggio at a position, or undefined if the arpeggio can't be played there. */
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

  /** Number by which arpeggios are sorted: by system (such as CAGED), then by lowest fret, then by chord type. */
  get rank(): number {
    return this.system.index * 100_000 + this.lowestFret * 100 + this.subChordType.rank;
  }
}

/** Group of arpeggios that is a section or a row in the arpeggio list, such as a chord type or a position. */
export interface ArpeggioGroup extends SortableEnum {
  matchesArpeggio(arpeggio: ArpeggioPosition): boolean;
}
