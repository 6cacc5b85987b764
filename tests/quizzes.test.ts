import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { openApp } from './browser';
import { startChallenge, takeChallenge } from './challenge';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a challenge ends with the third error, and what it was worth stays with the lesson and its day', async () => {
  const page = await openApp();
  // Otherwise the test would fail around midnight, when the challenge belongs to the day before.
  await page.clock.setFixedTime(new Date(2027, 0, 15, 12));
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

/** Presses Tab until a button with this text has the focus, and then Enter. */
async function pressWithKeyboard(page: Page, text: string) {
  const moveFocus = async () => {
    await page.keyboard.press('Tab');
    return page.evaluate(() => {
      const { activeElement: focused } = document;
      return focused?.ariaLabel ?? focused?.textContent;
    });
  };
  await expect.poll(moveFocus, { interval: 20 }).toBe(text);
  await page.keyboard.press('Enter');
}

test('a question can be answered with the keyboard, and screen readers announce the verdict', async () => {
  const page = await openApp();
  await tapCard(page, 'minorPentatonic');
  const [question] = await startChallenge(page);
  // Screen readers announce changes only in a region that exists before.
  const region = await page.getByRole('status').elementHandle();
  const lostHeart = page.getByRole('dialog', { name: 'Wrong answer! Life: 2' }).waitFor();
  await pressWithKeyboard(page, `${question?.choices.find(({ correct }) => !correct)?.text}`);
  await expect.poll(() => region?.textContent()).toBe('Wrong answer!');
  await lostHeart;
  await pressWithKeyboard(page, 'Next');
  await expect.poll(() => page.getByRole('status').textContent()).toBe('');
});
