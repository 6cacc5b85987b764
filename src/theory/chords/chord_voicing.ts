import { type ChordFrets, type FretLists, shiftTo } from '../neck/frets';
import type { MusicNote } from '../notes/music_note';
import type { ChordInversion } from './chord_inversion';
import type { SubChordType } from './chord_type';

/** One way to finger a chord: a fret, an open string or a muted string for each of the six strings. */
export class ChordVoicing {
  /** Frets from the low E string up. A negative fret is an optional note: −7 can be played at the seventh fret. */
  readonly frets: ChordFrets;
  /** Lowest fret of the voicing: 0 with an open string. Optional notes don't count. */
  readonly lowestFret: number;

  constructor(...frets: ChordFrets) {
    this.frets = frets;
    this.lowestFret = Math.min(...(frets.filter(fret => fret !== null && fret >= 0) as number[]));
    if (this.lowestFret === Number.POSITIVE_INFINITY)
      throw new RangeError('A voicing needs at least one note');
  }

  /** Creates a voicing in the key that it is played in. All other voicings are in the key of A. */
  static withKey(...frets: ChordFrets): ChordVoicing {
    return new ChordVoicing(...frets);
  }

  /** Returns the voicing moved from A to another key, with its lowest fret between 0 and 11. */
  translated(key: MusicNote): ChordVoicing {
    const shift = shiftTo(key, this.lowestFret);
    return ChordVoicing.withKey(...this.frets.map(fret => moved(fret, shift)));
  }

  /**
   * Frets for a diagram. Optional notes appear only in voicings with open strings; elsewhere they are too hard to
   * play.
   */
  get shownNotes(): FretLists {
    return this.frets.map(fret => {
      if (fret === null) return null;
      if (fret >= 0) return [fret];
      return this.lowestFret === 0 ? [-fret] : null;
    });
  }
}

function moved(fret: number | null, shift: number): number | null {
  if (fret === null) return null;
  if (fret >= 0) return fret + shift;
  const optional = -fret + shift;
  // An optional note at the nut becomes an open string. Below the nut, the string is muted.
  if (optional === 0) return 0;
  return optional > 0 ? -optional : null;
}

/** Voicing together with its chord type and inversion. */
export class TypedChordVoicing extends ChordVoicing {
  constructor(
    readonly subChordType: SubChordType,
    readonly inversion: ChordInversion,
    ...frets: ChordFrets
  ) {
    super(...frets);
  }
}
