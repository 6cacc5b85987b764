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
    const cache = await caches.open('heard-and-read');
    // Caches files that the page requested before the service worker was ready, even if they are still loading.
    new PerformanceObserver(list => {
      const requested = list.getEntries() as PerformanceResourceTiming[];
      const urls = requested.filter(({ workerStart }) => workerStart === 0).map(({ name }) => name);
      for (const url of urls.filter(name => cachedWhenUsed.test(new URL(name).pathname)))
        void addOnce(cache, url);
    }).observe({ type: 'resource', buffered: true });
  } catch (error) {
    LOG.warning('Failed to prepare offline use', error);
  }
}

async function addOnce(cache: Cache, url: string): Promise<void> {
  try {
    if (!(await cache.match(url, { ignoreVary: true }))) await cache.add(url);
  } catch (error) {
    LOG.warning(`Failed to store ${url} for offline use`, error);
  }
}
