/*
 * Checks how a quiz is planned and how its questions are drawn, using a stub question maker
 * instead of real questions. The first test counts the difficulties of the slots, and the second
 * feeds slots to `drawQuestions` and compares only the hashes.
 */
import { expect, it } from 'vitest';
import { drawQuestions, quizSlots } from './draw_questions';
import { type QuestionMaker, words } from './question';
import { QuizDifficulty } from './quiz_difficulty';

const { easy, normal, hard, incremental } = QuizDifficulty;

/**
 * The hash is the seed modulo `count`, so `count` is the number of questions that can be told
 * apart.
 */
const pickFrom =
  (count: number): QuestionMaker =>
  seed => ({ questionText: { text: '' }, example: words(''), choices: [], randomHash: seed % count });

// With 20 questions, indexes 0 to 6 are below a third, 7 to 13 below two thirds, and 14 to 19
// remain: 7, 7, 6.
it.each([
  [10, incremental, [4, 3, 3]],
  [30, incremental, [10, 10, 10]],
  [20, incremental, [7, 7, 6]],
  [20, normal, [0, 20, 0]],
])(
  'a quiz of %i questions with difficulty %s has the right number of easy, normal and hard ones',
  (count, difficulty, expected) => {
    const difficulties = quizSlots(pickFrom(2), count, difficulty).map(slot => slot.difficulty);
    expect([easy, normal, hard].map(one => difficulties.filter(other => other === one).length)).toEqual(
      expected,
    );
    expect(difficulties).toEqual(difficulties.toSorted((a, b) => a.index - b.index));
  },
);

it('drawQuestions returns the same quiz for the same seed, without two equal questions in a row', () => {
  const hashes = (seed: number, kinds = 3) =>
    drawQuestions(quizSlots(pickFrom(kinds), 100, easy), seed).map(question => question.randomHash);
  const seed = Date.UTC(2026, 0, 1);
  expect(hashes(seed)).toEqual(hashes(seed));
  expect(hashes(seed)).not.toEqual(hashes(seed + 1));
  expect(hashes(seed).filter((hash, index, all) => hash === all[index - 1])).toEqual([]);
  // With a single kind, every retry gives the same hash, so repeats must be accepted after the
  // last attempt.
  expect(hashes(seed, 1)).toHaveLength(100);
});
