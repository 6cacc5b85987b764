import { type NoteBoxes, notes } from '../../blocks/note_blocks';
import { intervalBox } from './interval_boxes';

/** Augmented fourteenth, which is as large as two octaves. Appears only as the answer to a question. */
const doubleOctave = '♯14';

/** The intervals of an octave, with diminished or augmented names where possible: ♭4 instead of 3. */
const altered = {
  diminished: '♭♭2 ♭2 ♭♭3 ♭3 ♭4 4 ♭5 ♭♭6 ♭6 ♭♭7 ♭7 ♭8 8',
  augmented: 'R ♭2 2 ♯2 3 ♯3 ♯4 5 ♯5 6 ♯6 7 ♯7',
};
const alteredCompound: typeof altered = {
  diminished: '♭♭9 ♭9 ♭♭10 ♭10 ♭11 11 ♭12 ♭♭13 ♭13 ♭♭14 ♭14 ♭15',
  augmented: '8 ♭9 9 ♯9 10 ♯10 ♯11 12 ♯12 13 ♯13 14',
};

interface Options {
  /** True to show the intervals of the second octave, such as ninths, instead of the first octave. */
  compound?: boolean;
  /** Answer to highlight as correct or wrong. */
  answer?: { symbol: string; correct: boolean };
}

export const alteredRow = (
  quality: keyof typeof altered,
  { compound = false, answer }: Options = {},
): NoteBoxes => {
  const symbols = (compound ? alteredCompound : altered)[quality].split(' ');
  return notes(
    [...symbols, ...(answer?.symbol === doubleOctave ? [doubleOctave] : [])].map((symbol, semitones) => {
      const look = () => {
        if (symbol === answer?.symbol) return answer.correct ? 'right' : 'wrong';
        if (semitones === 0 && !compound) return 'root';
        return answer ? 'other' : 'tone';
      };
      return intervalBox(symbol, semitones + (compound ? 12 : 0), look());
    }),
    { padding: answer ? 0 : 24, compound },
  );
};
