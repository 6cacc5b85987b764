/** Draws the questions of a whole quiz, all from one seed. */

import { seededRandomInteger } from '../utils/random';
import type { QuestionMaker, QuizQuestion } from './question';
import { QuizDifficulty } from './quiz_difficulty';

/** Says what kind of question stands at one place of a quiz. */
export interface QuestionSlot {
  readonly make: QuestionMaker;
  readonly difficulty: QuizDifficulty;
}

/** A maker that knows a single question can't do better than repeat it. */
const MOST_TRIES = 100;

/** One question for each slot. None is like the one right before it. */
export function drawQuestions(slots: readonly QuestionSlot[], seed: number): QuizQuestion[] {
  const draw = seededRandomInteger(seed);
  const questions: QuizQuestion[] = [];
  for (const { make, difficulty } of slots) {
    const next = () => make(draw(2 ** 32), difficulty);
    const before = questions.at(-1)?.randomHash;
    let question = next();
    for (let tries = 1; question.randomHash === before && tries < MOST_TRIES; tries++) question = next();
    questions.push(question);
  }
  return questions;
}

/** Questions of one kind. An incremental quiz has a third of easy ones, then normal ones, then hard ones. */
export const quizSlots = (make: QuestionMaker, count: number, difficulty: QuizDifficulty): QuestionSlot[] =>
  Array.from({ length: count }, (_, index) => ({
    make,
    difficulty: difficulty === QuizDifficulty.incremental ? difficultyAt(index / count) : difficulty,
  }));

const difficultyAt = (part: number) =>
  part < 1 / 3 ? QuizDifficulty.easy : part < 2 / 3 ? QuizDifficulty.normal : QuizDifficulty.hard;
