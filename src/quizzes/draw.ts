/** Random choices for questions. Each question uses a single seeded generator, so that a seed always gives the same question. */

import type { ChordInterval } from '../theory/notes/chord_interval';
import { simplestKeyName } from '../theory/notes/key_name';
import { MusicNote } from '../theory/notes/music_note';
import { type RandomInteger, seededRandomInteger } from '../utils/random';
import type { QuestionMaker, QuizQuestion } from './question';
import type { QuizDifficulty } from './quiz_difficulty';

interface ChordOrScale {
  readonly intervals: Iterable<ChordInterval>;
}

/** Makes a `QuestionMaker` from a function that receives a seeded random generator instead of the seed. */
export const drawn =
  (make: (draw: RandomInteger, difficulty: QuizDifficulty) => QuizQuestion): QuestionMaker =>
  (seed, difficulty) =>
    make(seededRandomInteger(seed), difficulty);

/** Combines several question makers. Each question comes from one of them, chosen at random. */
export const oneOf = (...makers: QuestionMaker[]): QuestionMaker =>
  drawn((draw, difficulty) => pick(makers, draw)(draw(2 ** 32), difficulty));

export const coin = (draw: RandomInteger): boolean => draw(2) === 0;

export const pick = <T>(items: readonly T[], draw: RandomInteger): T => {
  if (items.length === 0) throw new RangeError('Cannot pick from an empty list');
  return items[draw(items.length)] as T;
};

/** Returns a function that names black keys: as flats (B♭) or as sharps (A♯). */
export const spelling =
  (flats: boolean) =>
  (note: MusicNote): MusicNote =>
    (flats && note.flat) || note;

export const randomSpelling = (draw: RandomInteger) => spelling(coin(draw));

/**
 * Returns a function that chooses between the sharp and flat names of keys, as music books do: B♭ major, but G♯
 * minor. If both names are equally simple, as for F♯ and G♭ major, the same random choice applies to all keys.
 */
export const randomKeyNames = (draw: RandomInteger) => {
  const preferFlat = coin(draw);
  return (key: MusicNote, type: ChordOrScale): MusicNote => simplestKeyName(key, type, { preferFlat });
};

/**
 * Chooses a random key for a question about a formula. All answers use the same name of the key: the one that spells
 * the right answer with fewer accidentals. If both names are equally simple, as for D♯ and E♭ minor, the other
 * answers decide.
 */
export const randomSharedKey = (
  draw: RandomInteger,
  answer: ChordOrScale,
  offered: readonly ChordOrScale[],
): MusicNote => {
  const key = pick(MusicNote.chromatic, draw);
  const nameKey = randomKeyNames(draw);
  const nameForAll = nameKey(key, { intervals: offered.flatMap(({ intervals }) => [...intervals]) });
  return simplestKeyName(key, answer, { preferFlat: nameForAll !== key });
};
