import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from './browser';
import { takeChallenge } from './challenge';

const card = (page: Page) => page.locator('[data-lesson=minorPentatonic]');
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a challenge ends with the third error, and its score stays with the lesson', async () => {
  const page = await openApp();
  await card(page).scrollIntoViewIfNeeded();
  await card(page).scrollIntoViewIfNeeded();
  await card(page).getByRole('button').first().tap();
  await takeChallenge(page, [true, false, false, false]);

  expect(await page.getByRole('button', { name: /^\d+: (Right|Wrong) answer!$/ }).count()).toBe(4);
  await button(page, '3').waitFor();
  await button(page, 'Finish').tap();
  await page.getByText("You've started a streak!").waitFor();
  await button(page, 'Done').tap();

  await page.reload();
  await card(page).getByText('3', { exact: true }).waitFor();
});
