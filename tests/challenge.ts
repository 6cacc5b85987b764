import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { questionMaker } from '../src/lessons/lesson_content';
import { content } from '../src/lessons/scales/minor_pentatonic';
import { drawQuestions, quizSlots } from '../src/quizzes/draw_questions';
import type { QuizQuestion } from '../src/quizzes/question';
import { QuizDifficulty } from '../src/quizzes/quiz_difficulty';
import { QuizType } from '../src/quizzes/quiz_type';

/** Taps an answer until the progress bar moves. The first taps may hit the previous question, which ignores them. */
export async function giveAnswer(page: Page, answer: string): Promise<void> {
  const progress = () => page.getByRole('progressbar').last().getAttribute('aria-valuenow');
  const before = await progress();
  const give = async () => {
    await page.getByRole('button', { name: answer, exact: true }).tap();
    return progress();
  };
  await expect.poll(give, { interval: 300 }).not.toBe(before);
}

/** Starts the visual challenge of the minor pentatonic lesson, whose card must be open. Returns all questions. */
export async function startChallenge(page: Page): Promise<readonly QuizQuestion[]> {
  await page.locator('[data-lesson=minorPentatonic]').getByRole('button', { name: 'Visual challenge' }).tap();
  // The start time determines the random choice of questions. Stops the clock, so that the start time is known.
  const start = await page.evaluate(() => {
    const now = Date.now();
    Date.now = () => now;
    return now;
  });
  await page.getByRole('button', { name: 'Challenge', exact: true }).last().tap();
  const make = questionMaker(content, QuizType.visual);
  return drawQuestions(quizSlots(make, 30, QuizDifficulty.incremental), start);
}

/**
 * Takes the visual challenge of the minor pentatonic lesson. Gives a right answer for each `true` in `answers`, and a
 * wrong answer for each `false`. The third wrong answer ends the challenge.
 */
export async function takeChallenge(page: Page, answers: readonly boolean[]): Promise<void> {
  const questions = await startChallenge(page);
  for (const [index, right] of answers.entries()) {
    const choice = questions[index]?.choices.find(choice => choice.correct === right);
    await giveAnswer(page, `${choice?.text}`);
    if (!right) await page.getByRole('button', { name: 'Next', exact: true }).tap();
  }
  await page.getByRole('heading', { name: 'Challenge complete' }).waitFor();
}

/** Waits until the number on the score page has counted up to the score. */
export const waitForScore = (page: Page, score: number) =>
  page
    .getByRole('button', { name: `Trophies: ${score}` })
    .getByText(`${score}`, { exact: true })
    .waitFor();
