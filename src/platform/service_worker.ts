/** Keeps the app usable offline after the first visit. */
import { LOG } from './logger';
import { isInShell } from './shell';

/** What was fetched before the worker took over and isn't part of the app's own files. */
const keptWhenUsed = /\.(sf2|woff2)$|\/texts_[^/]*\.js$/;

export async function registerServiceWorker(): Promise<void> {
  // The shell has all files in itself.
  if (!import.meta.env.PROD || isInShell() || !('serviceWorker' in navigator)) return;
  try {
    await navigator.serviceWorker.register('./sw.js', { scope: './' });
    await navigator.serviceWorker.ready;
    const used = performance.getEntriesByType('resource').map(entry => entry.name);
    const cache = await caches.open('heard-and-read');
    for (const url of used.filter(name => keptWhenUsed.test(new URL(name).pathname))) {
      if (!(await cache.match(url, { ignoreVary: true }))) await cache.add(url);
    }
  } catch (error) {
    LOG.warning('Failed to prepare offline use', error);
  }
}
