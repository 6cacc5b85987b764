import { expect, inject, it } from 'vitest';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { drag, openAsNewcomer, openBrowser } from './browser';

it('the welcome pages and the setup wizard appear only on the first start', async () => {
  const page = await openAsNewcomer();
  const top = page.locator('[data-page]').last();
  const button = (name: string) => top.getByRole('button', { name, exact: true });

  await top.getByText('Welcome to Tavolen!').waitFor();
  await page.goBack();
  const lift = await drag(page, [350, 300], [60, 300]);
  await lift();
  await top.locator('[aria-label="2/5"][aria-current=true]').waitFor();
  await button('5/5').tap();
  await button('Done').tap();

  await button('Dark').waitFor();
  // Waits for the end of the opening animation. Before that, Playwright would scroll the page to reach the button.
  await top.evaluate(page => Promise.all(page.getAnimations().map(({ finished }) => finished)));
  await button('Dark').tap();
  await page.locator('[data-theme=dark]').waitFor();
  await page.goBack();
  await button('4/4').tap();
  await button('Left-handed').tap();
  await button('Done').tap();
  await page.locator('h1:focus').getByText('Learn').waitFor();

  const card = lessonCard(page, 'diagramBasics');
  await tapCard(page, 'diagramBasics');
  await card.getByRole('button', { name: 'Lesson', exact: true }).tap();
  await button('Lesson').tap();
  await top.getByRole('heading', { name: 'Guitar diagrams' }).waitFor();
  await page.goBack();
  await tapCard(page, 'diagramBasics');
  await card.getByText('1/8 chapters').waitFor();

  await page.reload();
  await card.waitFor();
  expect(await card.textContent()).toContain('1/8 chapters');
  // Waits for the learner's records. If the setup wizard wrongly opened again, it would be visible by then.
  await page.getByText('Longest streak').waitFor({ state: 'attached' });
  expect(await page.locator('[data-page]').count()).toBe(1);
  expect(await page.locator('html').getAttribute('data-theme')).toBe('dark');
});

it('the first welcome page remembers a button that is pressed before the app has loaded', async () => {
  const page = await (await openBrowser({ locale: 'ja-JP', serviceWorkers: 'block' })).newPage();
  let isOnline = false;
  await page.route('**/start-*', route => (isOnline ? route.continue() : route.abort()));
  await page.goto(inject('builtApp'), { waitUntil: 'commit' });
  await page.getByRole('heading', { name: 'Tavolenへようこそ！' }).waitFor();
  const lift = await drag(page, [350, 300], [60, 300]);
  await lift();
  await page.locator('[aria-label="次へ"][aria-busy]').waitFor();
  // This tap must work directly after the swipe. If the swipe had made the page scroll, Chromium would ignore the tap.
  await page.getByRole('button', { name: '4/5' }).tap();
  await page.getByText('Tavolenを読み込んでいます…').waitFor();

  await page.locator('[aria-label="4/5"][aria-busy]').waitFor();

  // A swipe opens the next page even if the app finishes loading during the swipe.
  const liftLater = await drag(page, [350, 300], [60, 300]);
  isOnline = true;
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await page.locator('#root [aria-label="1/5"][aria-current=true]').waitFor({ state: 'attached' });
  await liftLater();
  await page.locator('#root [aria-label="2/5"][aria-current=true]').waitFor();
  await page.getByRole('button', { name: 'スキップ' }).tap();
  await page.getByRole('button', { name: 'ダーク' }).waitFor();

  // The next start must not show the welcome page, even if the app's code can't be loaded.
  await page.route('**/start-*.js', route => route.abort());
  await page.reload();
  expect(await page.getByRole('heading').count()).toBe(0);
});
