import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { drag, openApp } from './browser';

const card = (page: Page) => lessonCard(page, 'noteNames');
const top = (page: Page) => page.locator('[data-page]').last();
const button = (page: Page, name: string | RegExp) => top(page).getByRole('button', { name, exact: true });
const chapter = (page: Page, title: string) => top(page).getByRole('heading', { name: title, exact: true });

test('the app saves how many chapters were read, and unlocks the quizzes after the last chapter', async () => {
  const page = await openApp();
  await tapCard(page, 'noteNames');
  await card(page).getByRole('button', { name: 'Lesson', exact: true }).tap();
  await chapter(page, 'The notes').waitFor();
  await button(page, 'Lesson').tap();
  await chapter(page, 'Natural notes').waitFor();
  await button(page, 'Next').tap();
  await button(page, 'Next').tap();
  await chapter(page, 'Octave').waitFor();
  await page.goBack();
  await tapCard(page, 'noteNames');
  await card(page).getByText('3/7 chapters').waitFor();

  await page.reload();
  await card(page).getByText('3/7 chapters').waitFor();
  await tapCard(page, 'noteNames');
  await card(page).getByRole('button', { name: 'Chapter 4' }).tap();
  await chapter(page, 'Note distance').waitFor();
  const recap = button(page, 'Recap');
  const onward = button(page, /^(Next|More below)$/);
  const readOn = async () => {
    if (!(await recap.isVisible())) await onward.tap({ timeout: 2000 });
    return recap.isVisible();
  };
  await expect.poll(readOn, { timeout: 30_000 }).toBe(true);
  await recap.tap();
  // Waits until the lesson is closed, because the lesson and its recap have the same heading.
  await recap.waitFor({ state: 'hidden' });
  await chapter(page, 'The notes').waitFor();
  await page.goBack();

  // The card shows "-" for each locked quiz.
  await expect.poll(() => card(page).getByText('-', { exact: true }).count()).toBe(0);
  await tapCard(page, 'noteNames');
  await card(page).getByText('7/7 chapters').waitFor();
});

test('repeated presses of "More below" show every diagram of a chapter completely', async () => {
  const page = await openApp({ viewport: { width: 640, height: 360 }, reducedMotion: 'reduce' });
  await tapCard(page, 'majorPentatonic');
  await lessonCard(page, 'majorPentatonic').getByRole('button', { name: 'Chapter 10' }).tap();
  const diagrams = top(page).getByRole('article').getByRole('img');
  await diagrams.first().waitFor();
  const seen = new Set<number>();
  const look = async () => {
    const areWhole = await diagrams.evaluateAll(all =>
      all.map(diagram => {
        const view = diagram.closest('article')?.parentElement?.getBoundingClientRect();
        const { top, bottom } = diagram.getBoundingClientRect();
        return !!view && top >= view.top && bottom <= view.bottom;
      }),
    );
    for (const [index, isWhole] of areWhole.entries()) if (isWhole) seen.add(index);
  };
  const title = chapter(page, 'G position');
  const moreBelow = button(page, 'More below');
  await moreBelow.waitFor();
  await look();
  while (await moreBelow.isVisible()) {
    const before = (await title.boundingBox())?.y;
    await moreBelow.tap();
    await expect.poll(async () => (await title.boundingBox())?.y).not.toBe(before);
    // Waits two frames, because "More below" changes to "Next" one frame after the last scroll.
    await page.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))));
    await look();
  }
  expect(seen.size).toBe(6);
  expect((await title.boundingBox())?.y).toBeLessThan(0);
  await page.keyboard.press('Home');
  await expect.poll(async () => (await title.boundingBox())?.y).toBeGreaterThan(0);

  // Two quick presses scroll down twice. The second press must not open the next chapter.
  await moreBelow.evaluate((arrow: HTMLElement) => [arrow, arrow].map(it => it.click()));
  await expect.poll(async () => (await title.boundingBox())?.y).toBeLessThan(-300);
  expect((await title.boundingBox())?.x).toBeGreaterThan(0);
});

test('in a lesson, a mouse selects text, its wheel also scrolls above the bottom bar, and a swipe closes the lesson', async () => {
  const page = await openApp({ viewport: { width: 640, height: 360 } });
  await tapCard(page, 'noteNames');
  await card(page).getByRole('button', { name: 'Chapter 2' }).tap();
  await chapter(page, 'International names').waitFor();
  const text = top(page).getByText('Not every country uses');
  await text.waitFor();
  await expect.poll(() => top(page).evaluate(element => element.getAnimations().length)).toBe(0);
  const { x, y } = (await text.boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.move(x + 1, y + 20);
  await page.mouse.down();
  await page.mouse.move(x + 200, y + 22, { steps: 5 });
  await page.mouse.up();
  expect(await page.evaluate(() => `${getSelection()}`)).toMatch(/^Not every/);

  await button(page, 'Previous').hover();
  await page.mouse.wheel(0, 40);
  await expect.poll(async () => (await text.boundingBox())?.y).toBe(y - 40);

  const lift = await drag(page, [x + 20, y], [x + 400, y]);
  await lift();
  await page.locator('[data-page=swipe]').waitFor({ state: 'detached' });
});

/** Presses the element `pressed` with one finger, while another finger touches the element `touched`. */
async function pressWhileTouching(page: Page, pressed: Locator, touched: Locator) {
  const session = await page.context().newCDPSession(page);
  const middleOf = async (element: Locator, id: number) => {
    const { x, y, width, height } = (await element.boundingBox()) as DOMRect;
    return { id, x: x + width / 2, y: y + height / 2 };
  };
  const press = await middleOf(pressed, 0);
  const touch = await middleOf(touched, 1);
  const start = Date.now() / 1000;
  // Sends the touches with fixed times, so that the press is short even on a busy processor.
  const send = (type: 'touchStart' | 'touchEnd', seconds: number, ...touchPoints: (typeof press)[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: start + seconds });
  await send('touchStart', 0, press);
  await send('touchStart', 0.05, press, touch);
  await send('touchEnd', 0.1, touch);
  await send('touchEnd', 0.15);
}

test('a press takes effect exactly once, even if another finger touches the page or the same button', async () => {
  const page = await openApp({ reducedMotion: 'reduce' });
  await tapCard(page, 'majorIntervals');
  await lessonCard(page, 'majorIntervals').getByRole('button', { name: 'Chapter 4' }).press('Enter');
  const text = top(page).getByText('already covered in an earlier lesson');
  await text.waitFor();
  const slider = top(page).locator('.MuiSlider-root');
  const string = () => slider.getByRole('slider').inputValue();
  const before = await string();
  await pressWhileTouching(page, slider, text);
  await expect.poll(string).not.toBe(before);

  const upright = button(page, 'Upright diagrams');
  const isUpright = () => upright.getAttribute('aria-pressed');
  expect(await isUpright()).toBe('true');
  await pressWhileTouching(page, upright, text);
  expect(await isUpright()).toBe('false');
  await pressWhileTouching(page, upright, upright);
  expect(await isUpright()).toBe('true');
});
