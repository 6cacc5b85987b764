import type { RandomInteger } from '../utils/random';
import { shuffled } from '../utils/shuffled';
import { QuizDifficulty } from './quiz_difficulty';

const { easy, hard } = QuizDifficulty;

/** Returns the maximum number of answers for a difficulty: 2 if easy, 4 if normal, 6 if hard. */
export const twoFourSix = (difficulty: QuizDifficulty) =>
  difficulty === easy ? 2 : difficulty === hard ? 6 : 4;
export const twoUnlessHard = (difficulty: QuizDifficulty) => (difficulty === hard ? 4 : 2);
export const twoIfEasy = (difficulty: QuizDifficulty) => (difficulty === easy ? 2 : 4);

/**
 * Returns up to `count` answers in random order. The right answer is always included. If `right` is undefined, all
 * answers are wrong.
 */
export function randomChoices<T>(
  items: Iterable<T>,
  right: T | undefined,
  count: number,
  draw: RandomInteger,
  { ignore = () => false }: { ignore?: (item: T) => boolean } = {},
): [item: T, correct: boolean][] {
  const others = [...items].filter(item => item !== right && !ignore(item));
  const offered = [...(right === undefined ? [] : [right]), ...shuffled(others, draw)].slice(0, count);
  return shuffled(offered, draw).map(item => [item, item === right]);
}
