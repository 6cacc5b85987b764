/** Opens the app for tests and measurements, as a learner who has finished the welcome pages and the setup wizard. */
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
  // Opens a picture from the app's server. This gives access to the app's storage without starting the app.
  await page.goto(new URL('assets/icons/icon.svg', address).href);
  await storeSettings(page, started);
  // Without the entry "look", index.html would show the welcome page.
  await page.evaluate(() => localStorage.setItem('look', '{}'));
  await page.goto(address, options);
}

/** Writes settings to the browser's database, where the app reads them at its next start. */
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
