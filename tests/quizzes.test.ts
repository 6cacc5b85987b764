import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { openApp } from './browser';
import { startChallenge, takeChallenge } from './challenge';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a challenge ends after three wrong answers, and its score is saved', async () => {
  const page = await openApp();
  // Stops the clock at noon, because the test would fail if the day changed after the challenge.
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

/** Moves the focus with the Tab key to the button with this text, and presses Enter. */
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

test('quiz questions can be answered with the keyboard, and screen readers announce each verdict once', async () => {
  const page = await openApp();
  await tapCard(page, 'minorPentatonic');
  const [first, second] = await startChallenge(page);
  // Screen readers only announce a text if its region existed before the text appeared.
  const announcements = await page.getByRole('status').evaluateHandle(region => {
    const texts: (string | null)[] = [];
    const observer = new MutationObserver(() => texts.push(region.textContent));
    observer.observe(region, { childList: true, characterData: true, subtree: true });
    return texts;
  });
  await pressWithKeyboard(page, `${first?.choices.find(({ correct }) => correct)?.text}`);
  await expect.poll(() => announcements.jsonValue()).toEqual(['Right answer!', '']);

  const lostHeart = page.getByRole('dialog', { name: 'Wrong answer! Life: 2' }).waitFor();
  await pressWithKeyboard(page, `${second?.choices.find(({ correct }) => !correct)?.text}`);
  await lostHeart;
  await pressWithKeyboard(page, 'Next');
  expect(await announcements.jsonValue()).toEqual(['Right answer!', '']);
});
