/** What questions draw. All draws of a question come from one generator, so that one seed gives one question. */

import type { MusicNote } from '../theory/notes/music_note';
import { type RandomInteger, seededRandomInteger } from '../utils/random';
import type { QuestionMaker, QuizQuestion } from './question';
import type { QuizDifficulty } from './quiz_difficulty';

/** Questions made with draws that follow from their seed. */
export const drawn =
  (make: (draw: RandomInteger, difficulty: QuizDifficulty) => QuizQuestion): QuestionMaker =>
  (seed, difficulty) =>
    make(seededRandomInteger(seed), difficulty);

/** Questions of several kinds, each kind as likely as the others. */
export const oneOf = (...makers: QuestionMaker[]): QuestionMaker =>
  drawn((draw, difficulty) => pick(makers, draw)(draw(2 ** 32), difficulty));

export const coin = (draw: RandomInteger): boolean => draw(2) === 0;

export const pick = <T>(items: readonly T[], draw: RandomInteger): T => {
  if (items.length === 0) throw new RangeError('There is nothing to draw from');
  return items[draw(items.length)] as T;
};

/** Writes black keys as flats or leaves them sharps. */
export const spelling =
  (flats: boolean) =>
  (note: MusicNote): MusicNote =>
    (flats && note.flat) || note;

export const randomSpelling = (draw: RandomInteger) => spelling(coin(draw));
