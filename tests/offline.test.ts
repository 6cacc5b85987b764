import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { openApp, whenKept } from './browser';

/** Disconnects the browser. Its HTTP cache is cleared first, so that only the service worker can answer. */
async function goOffline(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.clearBrowserCache');
  await page.context().setOffline(true);
}

it('starts offline after the first visit, in the language of the device, and saves progress', async () => {
  const page = await openApp({ locale: 'ko-KR' });
  await whenKept(page);
  const countKept = (part: string) =>
    page.evaluate(async part => {
      const cache = await caches.open('heard-and-read');
      return (await cache.keys()).filter(({ url }) => url.includes(part)).length;
    }, part);
  await expect.poll(() => countKept('/texts_ko')).toBe(2);
  await expect.poll(() => countKept('.sf2')).toBe(1);
  await goOffline(page);
  await page.reload();
  await page.locator('nav button').last().tap();
  expect(await page.locator('nav button[aria-current]').getAttribute('aria-label')).toBe('라이브러리');

  await page.getByRole('button', { name: '학습' }).tap();
  await tapCard(page, 'diagramBasics');
  await lessonCard(page, 'diagramBasics').getByRole('button', { name: '챕터 1' }).tap();
  await page.locator('[data-page=swipe]').getByRole('article').waitFor();
  await page.goBack();
  await tapCard(page, 'diagramBasics');
  await lessonCard(page, 'diagramBasics').getByText('1/8').waitFor();
  await page.reload();
  await lessonCard(page, 'diagramBasics').getByText('1/8').waitFor();
});

it('plays every guitar sound offline that was loaded before', async () => {
  const page = await openApp();
  await whenKept(page);
  const canLoad = (guitar: string) =>
    page.evaluate(
      guitar =>
        fetch(`assets/soundfonts/${guitar}.sf2`).then(
          ({ ok }) => ok,
          () => false,
        ),
      guitar,
    );
  expect(await canLoad('folk')).toBe(true);
  await goOffline(page);
  await page.reload();
  expect([await canLoad('folk'), await canLoad('muted')]).toEqual([true, false]);
});
