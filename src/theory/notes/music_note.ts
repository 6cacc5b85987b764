import { Enumeration, enumerate } from '../../utils/enumeration';
import { modulo } from '../../utils/modulo';
import { openStrings, shiftNotes } from '../neck/frets';

const letters = 'ABCDEFG';

/**
 * Names of notes. The first twelve are sorted by semitones from A and have sharps for black keys, so that the index
 * of a note is its distance above A. The flat names of the black keys follow.
 */
export class MusicNote extends Enumeration {
  static readonly a = new MusicNote('A', 0);
  static readonly aSharp = new MusicNote('A♯', 1);
  static readonly b = new MusicNote('B', 2);
  static readonly c = new MusicNote('C', 3);
  static readonly cSharp = new MusicNote('C♯', 4);
  static readonly d = new MusicNote('D', 5);
  static readonly dSharp = new MusicNote('D♯', 6);
  static readonly e = new MusicNote('E', 7);
  static readonly f = new MusicNote('F', 8);
  static readonly fSharp = new MusicNote('F♯', 9);
  static readonly g = new MusicNote('G', 10);
  static readonly gSharp = new MusicNote('G♯', 11);
  static readonly bFlat = new MusicNote('B♭', 1);
  static readonly dFlat = new MusicNote('D♭', 4);
  static readonly eFlat = new MusicNote('E♭', 6);
  static readonly gFlat = new MusicNote('G♭', 9);
  static readonly aFlat = new MusicNote('A♭', 11);

  static readonly values = enumerate('MusicNote', MusicNote);
  /** Twelve notes from A to G♯, without the flat names. */
  static readonly chromatic = MusicNote.values.slice(0, 12);
  /** Seven notes without an accidental, from A to G. */
  static readonly naturals = MusicNote.values.filter(note => note.isNatural);

  /** Position of the note's letter in the alphabet, from 0 for A to 6 for G. */
  readonly naturalIndex: number;

  private constructor(
    readonly symbol: string,
    /** Number of semitones above A, from 0 to 11. */
    readonly realIndex: number,
  ) {
    super();
    this.naturalIndex = letters.indexOf(symbol.charAt(0));
  }

  /** Returns the note at a number of semitones above A, in any octave. Black keys are sharps. */
  static aboveA(semitones: number): MusicNote {
    return MusicNote.chromatic[modulo(semitones, 12)] as MusicNote;
  }

  /** Flat name of a sharp: B♭ for A♯. Other notes have none. */
  get flat(): MusicNote | undefined {
    return this.symbol.endsWith('♯')
      ? MusicNote.values.find(note => note !== this && note.realIndex === this.realIndex)
      : undefined;
  }

  /** Sharp name of a flat: A♯ for B♭. Other notes return themselves. */
  get source(): MusicNote {
    return MusicNote.aboveA(this.realIndex);
  }

  get isNatural(): boolean {
    return this.symbol.length === 1;
  }

  /** Returns the lowest fret of the note on a string. String 0 is the low E string. */
  fret(string: number): number {
    const open = openStrings[string];
    return open === undefined ? 0 : modulo(this.realIndex - open, 12);
  }

  /** Moves a shape from A to another key, and also returns by how many frets. */
  static readonly shiftNotes = shiftNotes;
}
