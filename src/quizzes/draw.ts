/**
 * Functions that make the random choices in questions. All choices in a question depend on one seed, so that the same
 * seed always gives the same question.
 */

import type { ChordInterval } from '../theory/notes/chord_interval';
import { simplestKeyName } from '../theory/notes/key_name';
import { MusicNote } from '../theory/notes/music_note';
import { type RandomInteger, seededRandomInteger } from '../utils/random';
import type { QuestionMaker, QuizQuestion } from './question';
import type { QuizDifficulty } from './quiz_difficulty';

interface ChordOrScale {
  readonly intervals: Iterable<ChordInterval>;
}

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

/**
 * Returns a function that chooses the simpler of a key's two names for a chord or scale: A♭ major instead of G♯ major,
 * but G♯ minor instead of A♭ minor. If both names are equally simple, like F♯ and G♭ major, the choice is random.
 */
export const randomKeyNames = (draw: RandomInteger) => {
  const preferFlat = coin(draw);
  return (key: MusicNote, type: ChordOrScale): MusicNote => simplestKeyName(key, type, { preferFlat });
};

/**
 * Chooses a random musical key for all answers of a question. If the key has two names, such as D♯ and E♭, returns the
 * name for which the notes of the right answer need fewer accidentals.
 */
export const randomSharedKey = (
  draw: RandomInteger,
  answer: ChordOrScale,
  offered: readonly ChordOrScale[],
): MusicNote => {
  const key = pick(MusicNote.chromatic, draw);
  const nameKey = randomKeyNames(draw);
  // If F♯ and G♭ need equally many accidentals in the right answer, the notes of all offered answers decide between the
  // two names.
  const nameForAll = nameKey(key, { intervals: offered.flatMap(({ intervals }) => [...intervals]) });
  return simplestKeyName(key, answer, { preferFlat: nameForAll !== key });
};
