import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { openApp } from './browser';
import { takeChallenge } from './challenge';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a challenge ends with the third error, and what it was worth stays with the lesson and its day', async () => {
  const page = await openApp();
  await tapCard(page, 'minorPentatonic');
  await takeChallenge(page, [true, false, false, false]);

  expect(await page.getByRole('button', { name: /^\d+: (Right|Wrong) answer!$/ }).count()).toBe(4);
  await button(page, '3').waitFor();
  await button(page, 'Finish').tap();
  await page.getByText("You've started a streak!").waitFor();
  await button(page, 'Done').tap();

  await button(page, 'Profile').tap();
  await page.getByText(/^1Current streak$/).waitFor();
  await page.locator('[aria-current=date]:enabled').first().tap();
  const quiz = page.getByRole('button', { name: /^Minor pentatonic.*3/ });
  await quiz.tap();
  await quiz.getByText('Progressive').waitFor();

  await page.reload();
  await lessonCard(page, 'minorPentatonic').getByText('3', { exact: true }).waitFor();
});
