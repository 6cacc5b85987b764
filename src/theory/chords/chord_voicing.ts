import { shiftTo } from '../neck/frets';
import type { MusicNote } from '../notes/music_note';
import type { ChordInversion } from './chord_inversion';
import type { SubChordType } from './chord_type';

/** The fret on one string: 0 the open string, null a muted one, −n a note at fret n that may be left out. */
export type VoicingFret = number | null;

/** The frets of a voicing from the low E string to the high one. */
export type VoicingFrets = readonly VoicingFret[];

/** One way to finger a chord. */
export class ChordVoicing {
  readonly frets: VoicingFrets;
  /** Open strings count, notes that may be left out don't. */
  readonly lowestFret: number;

  constructor(...frets: VoicingFrets) {
    this.frets = frets;
    this.lowestFret = Math.min(...(frets.filter(fret => fret !== null && fret >= 0) as number[]));
    if (this.lowestFret === Number.POSITIVE_INFINITY)
      throw new RangeError('A voicing needs a sounding string');
  }

  /** A voicing whose frets are those of its own key, where the others are written in A. */
  static withKey(...frets: VoicingFrets): ChordVoicing {
    return new ChordVoicing(...frets);
  }

  /** The same shape moved from A to another key, its lowest fret between 0 and 11. */
  translated(key: MusicNote): ChordVoicing {
    const shift = shiftTo(key, this.lowestFret);
    return ChordVoicing.withKey(...this.frets.map(fret => moved(fret, shift)));
  }
}

function moved(fret: VoicingFret, shift: number): VoicingFret {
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
    ...frets: VoicingFrets
  ) {
    super(...frets);
  }
}
