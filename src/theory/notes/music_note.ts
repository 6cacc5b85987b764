import { Enumeration, enumerate } from '../../utils/enumeration';
import { modulo } from '../../utils/modulo';
import { openStrings, shiftNotes } from '../neck/frets';

const letters = 'ABCDEFG';

/**
 * Names of notes. The first twelve are the notes from A to G♯, with sharps only, so that the index of a note is its
 * number of semitones above A. The names with flats follow.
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
  /** The twelve notes from A to G♯, without the names that have flats. */
  static readonly chromatic = MusicNote.values.slice(0, 12);
  /** Seven notes without an accidental, from A to G. */
  static readonly naturals = MusicNote.values.filter(note => note.isNatural);

  /** Position of the note's letter in the alphabet, from 0 for A to 6 for G. */
  readonly naturalIndex: number;

  private constructor(
    readonly symbol: string,
    /** Pitch of the note, as the number of semitones above A: from 0 to 11. */
    readonly realIndex: number,
  ) {
    super();
    this.naturalIndex = letters.indexOf(symbol.charAt(0));
  }

  /** Returns the note that is a number of semitones above A. The name can have a sharp, but never a flat. */
  static aboveA(semitones: number): MusicNote {
    return MusicNote.chromatic[modulo(semitones, 12)] as MusicNote;
  }

  /** Name with a flat for a note with a sharp: B♭ for A♯. Undefined for all other notes. */
  get flat(): MusicNote | undefined {
    return this.symbol.endsWith('♯')
      ? MusicNote.values.find(note => note !== this && note.realIndex === this.realIndex)
      : undefined;
  }

  /** The same note with a sharp instead of a flat: A♯ for B♭. Notes without a flat stay the same. */
  get source(): MusicNote {
    return MusicNote.aboveA(this.realIndex);
  }

  get isNatural(): boolean {
    return this.symbol.length === 1;
  }

  /** Returns the lowest fret at which a string plays this note. String 0 is the low E string. */
  fret(string: number): number {
    const open = openStrings[string];
    return open === undefined ? 0 : modulo(this.realIndex - open, 12);
  }

  static readonly shiftNotes = shiftNotes;
}
