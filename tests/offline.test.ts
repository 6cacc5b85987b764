import { expect, it } from 'vitest';
import { openApp, whenKept } from './browser';

it('starts without a network after the first visit, in the language of the device', async () => {
  const page = await openApp({ locale: 'ko-KR' });
  await whenKept(page);
  const keptTexts = () =>
    page.evaluate(async () => {
      const cache = await caches.open('heard-and-read');
      return (await cache.keys()).filter(({ url }) => url.includes('/texts_ko')).length;
    });
  await expect.poll(keptTexts).toBe(2);
  await page.context().setOffline(true);
  await page.reload();
  await page.locator('nav button').last().tap();
  expect(await page.locator('nav button[aria-current]').getAttribute('aria-label')).toBe('라이브러리');
});
