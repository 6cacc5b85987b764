import type { QuestionMaker } from '../../src/quizzes/question';
import type { QuizDifficulty } from '../../src/quizzes/quiz_difficulty';

/** The questions of a maker by number, for those who read them. Neighbours have nothing in common. */
export const sampleQuestion = (make: QuestionMaker, difficulty: QuizDifficulty, number: number) =>
  make(Math.imul(number, 0x9e3779b1) >>> 0, difficulty);
