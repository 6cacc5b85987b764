import { expect, it } from 'vitest';
import { openApp } from './browser';

it('starts without a network after the first visit', async () => {
  const page = await openApp();
  await page.evaluate(async () => {
    await navigator.serviceWorker.ready;
    if (!navigator.serviceWorker.controller) {
      await new Promise(resolve => navigator.serviceWorker.addEventListener('controllerchange', resolve));
    }
  });
  await page.context().setOffline(true);
  await page.reload();
  await page.locator('nav button').last().tap();
  expect(await page.locator('nav button[aria-current]').getAttribute('aria-label')).toBe('Library');
});
