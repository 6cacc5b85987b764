/** Generates all questions of a quiz from one seed. */

import { seededRandomInteger } from '../utils/random';
import type { QuestionMaker, QuizQuestion } from './question';
import { QuizDifficulty } from './quiz_difficulty';

/** Question maker and difficulty for one question of a quiz. */
export interface QuestionSlot {
  readonly make: QuestionMaker;
  readonly difficulty: QuizDifficulty;
}

/** Maximum number of attempts to get a different question. Some makers only have a single question. */
const MAX_ATTEMPTS = 100;

/** Generates one question for each slot. Two questions in a row are never equal, if the maker has more than one. */
export function drawQuestions(slots: readonly QuestionSlot[], seed: number): QuizQuestion[] {
  const draw = seededRandomInteger(seed);
  const questions: QuizQuestion[] = [];
  for (const { make, difficulty } of slots) {
    const next = () => make(draw(2 ** 32), difficulty);
    const before = questions.at(-1)?.randomHash;
    let question = next();
    for (let tries = 1; question.randomHash === before && tries < MAX_ATTEMPTS; tries++) question = next();
    questions.push(question);
  }
  return questions;
}

/** Plans a quiz with a single question maker. An incremental quiz has one third each of easy, normal and hard questions. */
export const quizSlots = (make: QuestionMaker, count: number, difficulty: QuizDifficulty): QuestionSlot[] =>
  Array.from({ length: count }, (_, index) => ({
    make,
    difficulty: difficulty === QuizDifficulty.incremental ? difficultyAt(index / count) : difficulty,
  }));

const difficultyAt = (part: number) =>
  part < 1 / 3 ? QuizDifficulty.easy : part < 2 / 3 ? QuizDifficulty.normal : QuizDifficulty.hard;
