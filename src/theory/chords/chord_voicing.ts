import { type ChordFrets, type FretLists, shiftTo } from '../neck/frets';
import type { MusicNote } from '../notes/music_note';
import type { ChordInversion } from './chord_inversion';
import type { SubChordType } from './chord_type';

/** One way to finger a chord. */
export class ChordVoicing {
  /** Below 0 stand notes that may be left out: −7 is one at the seventh fret. */
  readonly frets: ChordFrets;
  /** Open strings count, notes that may be left out don't. */
  readonly lowestFret: number;

  constructor(...frets: ChordFrets) {
    this.frets = frets;
    this.lowestFret = Math.min(...(frets.filter(fret => fret !== null && fret >= 0) as number[]));
    if (this.lowestFret === Number.POSITIVE_INFINITY)
      throw new RangeError('A voicing needs a sounding string');
  }

  /** A voicing whose frets are those of its own key, where the others are written in A. */
  static withKey(...frets: ChordFrets): ChordVoicing {
    return new ChordVoicing(...frets);
  }

  /** The same shape moved from A to another key, its lowest fret between 0 and 11. */
  translated(key: MusicNote): ChordVoicing {
    const shift = shiftTo(key, this.lowestFret);
    return ChordVoicing.withKey(...this.frets.map(fret => moved(fret, shift)));
  }

  /** What a diagram shows. Notes that may be left out are worth their finger in open position only. */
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
  // On the nut the optional note is an open string, below it there is nothing to play.
  if (optional === 0) return 0;
  return optional > 0 ? -optional : null;
}

/** A voicing that knows its chord. */
export class TypedChordVoicing extends ChordVoicing {
  constructor(
    readonly subChordType: SubChordType,
    readonly inversion: ChordInversion,
    ...frets: ChordFrets
  ) {
    super(...frets);
  }
}
