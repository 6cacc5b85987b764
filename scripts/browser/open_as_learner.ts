/** The app as tests and measurements begin with it: a learner's who has been through the first start. */
import type { Page } from 'playwright-core';

const started = {
  'general.backend': 'BackendType.local',
  'onetime.onboarding': true,
  'onetime.setupDone': true,
};

export async function openAsLearner(
  page: Page,
  address: string,
  options?: Parameters<Page['goto']>[1],
): Promise<void> {
  // A picture has the app's storage, and doesn't start the app.
  await page.goto(new URL('assets/icons/icon.svg', address).href);
  await storeSettings(page, started);
  // Whoever has none is greeted as new.
  await page.evaluate(() => localStorage.setItem('look', '{}'));
  await page.goto(address, options);
}

/** Stores settings as the settings pages do, for the next start. */
export async function storeSettings(page: Page, settings: Record<string, unknown>): Promise<void> {
  await page.evaluate(
    entries =>
      new Promise<void>((resolve, reject) => {
        const request = indexedDB.open('tavolen', 1);
        request.onupgradeneeded = () => request.result.createObjectStore('preferences');
        request.onerror = () => reject(request.error);
        request.onsuccess = () => {
          const write = request.result.transaction('preferences', 'readwrite');
          for (const [key, value] of entries) write.objectStore('preferences').put(value, key);
          write.oncomplete = () => resolve();
        };
      }),
    Object.entries(settings),
  );
}
