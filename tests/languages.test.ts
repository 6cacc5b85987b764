import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { openApp, openAsNewcomer, whenOfflineReady } from './browser';

const top = (page: Page) => page.locator('[data-page]').last();

it('a chosen language appears as soon as its texts are loaded, and then also works offline', async () => {
  const page = await openApp();
  await whenOfflineReady(page);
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
});

it('the first page is in the language of the device, even if the texts load slowly', async () => {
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

it('a button on the welcome page takes effect even if it is pressed before the texts are loaded', async () => {
  const page = await openAsNewcomer({ locale: 'ko-KR', serviceWorkers: 'block' });
  let release = () => {};
  const released = new Promise<void>(resolve => {
    release = resolve;
  });
  await page.route('**/texts_ko*', async route => {
    await released;
    await route.continue();
  });
  await page.clock.install();
  await page.evaluate(() => localStorage.clear());
  await page.reload();
  await page.locator('#first-picture').getByRole('button', { name: '다음' }).click();
  // The app writes "look" to `localStorage` when it starts, before its texts are loaded.
  await page.waitForFunction(() => localStorage.getItem('look'));
  // The welcome page must stay in Korean, even if the Korean texts take longer than 4 seconds to load.
  await page.clock.fastForward(4000);
  expect(await page.getByRole('heading').allTextContents()).toEqual([expect.stringContaining('환영')]);
  release();
  await page.locator('[data-page] [aria-current=true][aria-label="2/5"]').waitFor();
});
