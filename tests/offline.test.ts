import { expect, it } from 'vitest';
import { openApp, whenKept } from './browser';

it('starts without a network after the first visit', async () => {
  const page = await openApp();
  await whenKept(page);
  await page.context().setOffline(true);
  await page.reload();
  await page.locator('nav button').last().tap();
  expect(await page.locator('nav button[aria-current]').getAttribute('aria-label')).toBe('Library');
});
