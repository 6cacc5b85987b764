import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { questionMaker } from '../src/lessons/lesson_content';
import { content } from '../src/lessons/scales/minor_pentatonic';
import { drawQuestions, quizSlots } from '../src/quizzes/draw_questions';
import { QuizDifficulty } from '../src/quizzes/quiz_difficulty';
import { QuizType } from '../src/quizzes/quiz_type';

/** Answers the question that comes next, however long the one before stays: that may offer the same answer. */
export async function giveAnswer(page: Page, answer: string): Promise<void> {
  const progress = () => page.getByRole('progressbar').last().getAttribute('aria-valuenow');
  const before = await progress();
  const give = async () => {
    await page.getByRole('button', { name: answer, exact: true }).tap();
    return progress();
  };
  await expect.poll(give, { interval: 300 }).not.toBe(before);
}

/**
 * Takes the visual challenge of the lesson on the minor pentatonic, whose card is open, and answers right or wrong as
 * told. The third wrong answer ends it.
 */
export async function takeChallenge(page: Page, answers: readonly boolean[]): Promise<void> {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await page.locator('[data-lesson=minorPentatonic]').getByRole('button', { name: 'Visual challenge' }).tap();
  // The questions follow from the moment of the start.
  const start = await page.evaluate(() => {
    const now = Date.now();
    Date.now = () => now;
    return now;
  });
  await button('Challenge').last().tap();

  const make = questionMaker(content, QuizType.visual);
  const questions = drawQuestions(quizSlots(make, 30, QuizDifficulty.incremental), start);
  for (const [index, right] of answers.entries()) {
    const choice = questions[index]?.choices.find(choice => choice.correct === right);
    await giveAnswer(page, `${choice?.text}`);
    if (!right) await button('Next').tap();
  }
  await page.getByRole('heading', { name: 'Challenge complete' }).waitFor();
}
