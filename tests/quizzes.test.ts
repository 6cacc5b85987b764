import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { openApp } from './browser';
import { takeChallenge } from './challenge';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a challenge ends after three wrong answers, and its score is saved', async () => {
  const page = await openApp();
  // Stops the clock at noon, because the test would fail if the day changed after the challenge.
  await page.clock.setFixedTime(new Date(2027, 0, 15, 12));
  await tapCard(page, 'minorPentatonic');
  await takeChallenge(page, [true, false, false, false]);

  expect(await page.getByRole('button', { name: /^\d+: (Right|Wrong) answer!$/ }).count()).toBe(4);
  await button(page, 'Trophies: 3').getByText('3', { exact: true }).waitFor();
  await button(page, 'Finish').tap();
  await page.getByText("You've started a streak!").waitFor();
  await button(page, 'Done').tap();

  await button(page, 'Profile').tap();
  await page.getByText(/^1Current streak$/).waitFor();
  await page.locator('[aria-current=date]:enabled').first().tap();
  const quiz = page.getByRole('button', { name: /Minor pentatonic.*3/ });
  await quiz.tap();
  await quiz.getByText('Progressive').waitFor();

  await page.reload();
  await lessonCard(page, 'minorPentatonic').getByText('3', { exact: true }).waitFor();
});
