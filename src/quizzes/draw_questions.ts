/** Generates all questions of a quiz from one seed. */

import { seededRandomInteger } from '../utils/random';
import type { QuestionMaker, QuizQuestion } from './question';
import { QuizDifficulty } from './quiz_difficulty';

/** Plan for one question of a quiz: the function that generates the question, and the difficulty. */
export interface QuestionSlot {
  readonly make: QuestionMaker;
  readonly difficulty: QuizDifficulty;
}

/**
 * Maximum number of attempts to generate a question that differs from the previous one. Some question makers can only
 * generate a single question.
 */
const MAX_ATTEMPTS = 100;

/**
 * Generates one question for each slot. No question is the same as the previous one, unless the question maker can't
 * generate a different one.
 */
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

/**
 * Plans a quiz with a single question maker. An incremental quiz starts with a third of easy questions, followed by a
 * third of normal and a third of hard questions.
 */
export const quizSlots = (make: QuestionMaker, count: number, difficulty: QuizDifficulty): QuestionSlot[] =>
  Array.from({ length: count }, (_, index) => ({
    make,
    difficulty: difficulty === QuizDifficulty.incremental ? difficultyAt(index / count) : difficulty,
  }));

const difficultyAt = (part: number) =>
  part < 1 / 3 ? QuizDifficulty.easy : part < 2 / 3 ? QuizDifficulty.normal : QuizDifficulty.hard;
