import { type ChordFrets, type FretLists, shiftTo } from '../neck/frets';
import type { MusicNote } from '../notes/music_note';
import type { ChordInversion } from './chord_inversion';
import type { SubChordType } from './chord_type';

/** One way to finger a chord: a fret, an open string or a muted string for each of the six strings. */
export class ChordVoicing {
  /**
   * Frets from the low to the high E string. A negative fret is an optional note: −7 is an optional note at the
   * seventh fret.
   */
  readonly frets: ChordFrets;
  /** Lowest fret of the voicing, which is 0 if an open string is played. Optional notes are ignored. */
  readonly lowestFret: number;

  constructor(...frets: ChordFrets) {
    this.frets = frets;
    this.lowestFret = Math.min(...(frets.filter(fret => fret !== null && fret >= 0) as number[]));
    if (this.lowestFret === Number.POSITIVE_INFINITY)
      throw new RangeError('A voicing needs at least one note');
  }

  /** Creates a voicing from frets in any key. The constructor is for frets in the key of A. */
  static withKey(...frets: ChordFrets): ChordVoicing {
    return new ChordVoicing(...frets);
  }

  /** Returns the voicing moved from A to another key, with its lowest fret between 0 and 11. */
  translated(key: MusicNote): ChordVoicing {
    const shift = shiftTo(key, this.lowestFret);
    return ChordVoicing.withKey(...this.frets.map(fret => moved(fret, shift)));
  }

  /**
   * Frets to show in a diagram. Optional notes are shown only in voicings with an open string. In other voicings,
   * optional notes are too hard to play.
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
  // An optional note that moves to fret 0 becomes an open string. Open strings are never optional.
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
