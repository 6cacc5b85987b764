/**
 * Functions that make the random choices in questions. All choices in a question depend on one seed, so that the same
 * seed always gives the same question.
 */

import type { MusicNote } from '../theory/notes/music_note';
import { type RandomInteger, seededRandomInteger } from '../utils/random';
import type { QuestionMaker, QuizQuestion } from './question';
import type { QuizDifficulty } from './quiz_difficulty';

/** Creates a `QuestionMaker` from a function that receives a random generator instead of a seed. */
export const drawn =
  (make: (draw: RandomInteger, difficulty: QuizDifficulty) => QuizQuestion): QuestionMaker =>
  (seed, difficulty) =>
    make(seededRandomInteger(seed), difficulty);

/** Combines several question makers into one, which chooses one of them at random for each question. */
export const oneOf = (...makers: QuestionMaker[]): QuestionMaker =>
  drawn((draw, difficulty) => pick(makers, draw)(draw(2 ** 32), difficulty));

export const coin = (draw: RandomInteger): boolean => draw(2) === 0;

export const pick = <T>(items: readonly T[], draw: RandomInteger): T => {
  if (items.length === 0) throw new RangeError('Cannot pick from an empty list');
  return items[draw(items.length)] as T;
};

/** Returns a function that chooses between the two names of a note: B♭ if `flats` is true, otherwise A♯. */
export const spelling =
  (flats: boolean) =>
  (note: MusicNote): MusicNote =>
    (flats && note.flat) || note;

export const randomSpelling = (draw: RandomInteger) => spelling(coin(draw));
