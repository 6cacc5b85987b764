/** Registers the service worker, which makes the app work offline after the first visit. */
import { LOG } from './logger';
import { isInShell } from './shell';

/** Files that the service worker stores when they are first used: guitar sounds, fonts and translations. */
const cachedWhenUsed = /\.(sf2|woff2)$|\/texts_[^/]*\.js$/;

export async function registerServiceWorker(): Promise<void> {
  // The Android app needs no service worker, because it contains all files.
  if (!import.meta.env.PROD || isInShell() || !('serviceWorker' in navigator)) return;
  try {
    await navigator.serviceWorker.register('./sw.js', { scope: './' });
    await navigator.serviceWorker.ready;
    const used = performance.getEntriesByType('resource').map(entry => entry.name);
    // Caches the files that the page loaded before the service worker was ready.
    const cache = await caches.open('heard-and-read');
    for (const url of used.filter(name => cachedWhenUsed.test(new URL(name).pathname))) {
      if (!(await cache.match(url, { ignoreVary: true }))) await cache.add(url);
    }
  } catch (error) {
    LOG.warning('Failed to prepare offline use', error);
  }
}
