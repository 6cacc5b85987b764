import { Enumeration, enumerate } from '../../utils/enumeration';
import { modulo } from '../../utils/modulo';
import { openStrings, shiftNotes } from '../neck/frets';

const letters = 'ABCDEFG';

/**
 * The note names. The first twelve are the notes in semitones from A, the black keys written as sharps, so
 * that a note's index is its distance above A. The flat spellings of the black keys follow.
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
  /** The twelve notes from A to G♯: what menus and quizzes offer. */
  static readonly chromatic = MusicNote.values.slice(0, 12);
  /** The seven notes without accidental, from A to G. */
  static readonly naturals = MusicNote.values.filter(note => note.isNatural);

  /** The place of the note's letter in A B C D E F G. */
  readonly naturalIndex: number;

  private constructor(
    readonly symbol: string,
    /** Semitones above A, 0 to 11. */
    readonly realIndex: number,
  ) {
    super();
    this.naturalIndex = letters.indexOf(symbol.charAt(0));
  }

  /** The note that lies so many semitones above A, in any octave; black keys as sharps. */
  static aboveA(semitones: number): MusicNote {
    return MusicNote.chromatic[modulo(semitones, 12)] as MusicNote;
  }

  /** The flat spelling of a sharp: B♭ for A♯. */
  get flat(): MusicNote | undefined {
    return this.symbol.endsWith('♯')
      ? MusicNote.values.find(note => note !== this && note.realIndex === this.realIndex)
      : undefined;
  }

  /** The same pitch among the first twelve notes: A♯ for B♭, any other note itself. */
  get source(): MusicNote {
    return MusicNote.aboveA(this.realIndex);
  }

  get isNatural(): boolean {
    return this.symbol.length === 1;
  }

  /** The lowest fret that sounds the note on a string, counted from 0, the low E string. */
  fret(string: number): number {
    const open = openStrings[string];
    return open === undefined ? 0 : modulo(this.realIndex - open, 12);
  }

  /** Moves a shape written in A to a key, and tells how far it moved. */
  static readonly shiftNotes = shiftNotes;
}
