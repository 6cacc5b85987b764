import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { openApp, openAsNewcomer, whenKept } from './browser';

const top = (page: Page) => page.locator('[data-page]').last();

it('changes the language once all of it is there, and keeps it for offline use', async () => {
  const page = await openApp();
  await whenKept(page);
  await page.getByRole('button', { name: 'Library' }).tap();
  await page.getByRole('button', { name: 'Settings' }).tap();
  await top(page).getByText('Language').tap();

  await page.context().setOffline(true);
  await top(page).getByText('Русский').tap();
  await top(page).getByText("Changes once you're online").waitFor();
  await page.context().setOffline(false);
  await top(page).getByRole('heading', { name: 'Язык' }).waitFor();

  await page.context().setOffline(true);
  await page.reload();
  await tapCard(page, 'diagramBasics');
  await lessonCard(page, 'diagramBasics').getByRole('button', { name: 'Раздел 1' }).tap();
  await top(page).getByText(/гриф/).first().waitFor();
  expect(await page.evaluate(() => document.fonts.check("1em 'Roboto Variable'", 'Я'))).toBe(true);

  // What a newer version finds when it first starts.
  await page.evaluate(async () => {
    const cache = await caches.open('heard-and-read');
    for (const request of await cache.keys()) {
      const answer = await cache.match(request);
      await cache.delete(request);
      if (answer) await cache.put(request.url.replace(/-[\w-]{8}\.js$/, '-formerly.js'), answer);
    }
  });
  await page.reload();
  await page.getByRole('button', { name: 'Обучение' }).waitFor();
});

it('meets a newcomer in the language of the device, however slowly it comes', async () => {
  const page = await openAsNewcomer({ locale: 'ko-KR', serviceWorkers: 'block' });
  await page.route('**/texts_ko-*', async route => {
    await new Promise(resolve => setTimeout(resolve, 1000));
    await route.continue();
  });
  await page.addInitScript(() => {
    new MutationObserver((_, observer) => {
      const text = document.getElementById('root')?.textContent;
      if (!text) return;
      document.documentElement.dataset.first = text;
      observer.disconnect();
    }).observe(document, { childList: true, subtree: true });
  });
  await page.reload();
  await page.locator('[data-first]').waitFor({ state: 'attached' });
  expect(await page.locator('html').getAttribute('data-first')).toMatch(/\p{Script=Hangul}/u);
});

it('keeps the welcome in the language of a newcomer whose texts hang, and what they press', async () => {
  const page = await openAsNewcomer({ locale: 'ko-KR', serviceWorkers: 'block' });
  let release = () => {};
  const line = new Promise<void>(resolve => {
    release = resolve;
  });
  await page.route('**/texts_ko*', async route => {
    await line;
    await route.continue();
  });
  await page.clock.install();
  await page.evaluate(() => localStorage.clear());
  await page.reload();
  await page.locator('#first-picture').getByRole('button', { name: '다음' }).click();
  // The app has begun, and waits.
  await page.waitForFunction(() => localStorage.getItem('look'));
  // Longer than a learner waits who knows the app.
  await page.clock.fastForward(4000);
  expect(await page.getByRole('heading').allTextContents()).toEqual([expect.stringContaining('환영')]);
  release();
  await page.locator('[data-page] [aria-current=true][aria-label="2/5"]').waitFor();
});
