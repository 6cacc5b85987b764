import { Enumeration, enumerate } from '../../utils/enumeration';
import { MusicNote } from '../notes/music_note';

/**
 * Scale degrees on which the chords of a progression are built. The index of a degree is its number of semitones
 * above the tonic.
 */
export class ProgressionElementFunction extends Enumeration {
  static readonly one = new ProgressionElementFunction('I');
  static readonly flatTwo = new ProgressionElementFunction('♭II');
  static readonly two = new ProgressionElementFunction('II');
  static readonly flatThree = new ProgressionElementFunction('♭III');
  static readonly three = new ProgressionElementFunction('III');
  static readonly four = new ProgressionElementFunction('IV');
  static readonly sharpFour = new ProgressionElementFunction('♯IV');
  static readonly five = new ProgressionElementFunction('V');
  static readonly flatSix = new ProgressionElementFunction('♭VI');
  static readonly six = new ProgressionElementFunction('VI');
  static readonly flatSeven = new ProgressionElementFunction('♭VII');
  static readonly seven = new ProgressionElementFunction('VII');
  static readonly values = enumerate('ProgressionElementFunction', ProgressionElementFunction);

  private constructor(readonly numeral: string) {
    super();
  }

  /**
   * Returns the note of this degree in a key. The note has a flat instead of a sharp if `preferFlat` is true or the
   * key itself has a flat.
   */
  note(key: MusicNote, preferFlat = false): MusicNote {
    const note = MusicNote.aboveA(key.realIndex + this.index);
    return ((preferFlat || key !== key.source) && note.flat) || note;
  }
}
