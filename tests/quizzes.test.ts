import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { questionMaker } from '../src/lessons/lesson_content';
import { content } from '../src/lessons/scales/minor_pentatonic';
import { drawQuestions, quizSlots } from '../src/quizzes/draw_questions';
import { QuizDifficulty } from '../src/quizzes/quiz_difficulty';
import { QuizType } from '../src/quizzes/quiz_type';
import { openApp } from './browser';

const card = (page: Page) => page.locator('[data-lesson=minorPentatonic]');
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a challenge ends with the third error, and its score stays with the lesson', async () => {
  const page = await openApp();
  await card(page).scrollIntoViewIfNeeded();
  await card(page).getByRole('button').first().tap();
  await card(page).getByRole('button', { name: 'Visual challenge' }).tap();
  // The questions follow from the moment of the start.
  const start = Date.now();
  await page.evaluate(start => {
    Date.now = () => start;
  }, start);
  await button(page, 'Challenge').last().tap();

  const make = questionMaker(content, QuizType.visual);
  const questions = drawQuestions(quizSlots(make, 30, QuizDifficulty.incremental), start);
  for (const [index, right] of [true, false, false, false].entries()) {
    const choice = questions[index]?.choices.find(choice => choice.correct === right);
    await button(page, `${choice?.text}`).tap();
    if (!right) await button(page, 'Next').tap();
  }

  await page.getByRole('heading', { name: 'Challenge complete' }).waitFor();
  expect(await page.getByRole('button', { name: /^\d+: (Right|Wrong) answer!$/ }).count()).toBe(4);
  await button(page, '3').waitFor();
  await button(page, 'Finish').tap();
  await page.getByText("You've started a streak!").waitFor();
  await button(page, 'Done').tap();

  await page.reload();
  await card(page).getByText('3', { exact: true }).waitFor();
});
