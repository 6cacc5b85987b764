/** Loads the app's code from index.html, and keeps trying while there is no connection. */

/** Time between two attempts to load a file, in milliseconds. */
const RETRY_MS = 4000;

/** Starts to download scripts and style sheets that the app needs soon. */
export function fetchCode(files: readonly string[]): void {
  for (const href of files) {
    const kind = href.endsWith('.css') ? { rel: 'preload', as: 'style' } : { rel: 'modulepreload' };
    document.head.append(Object.assign(document.createElement('link'), { ...kind, crossOrigin: '', href }));
  }
}

/** Runs the app's files one by one, so that the page answers touches in between. */
export async function runCode(files: readonly string[]): Promise<void> {
  await loadStyles();
  for (const file of files) {
    await retry(file, () => import(/* @vite-ignore */ file));
    await new Promise(resolve => setTimeout(resolve));
  }
}

/** Requests the app's style sheet again if its download failed, which index.html marks with `data-failed`. */
async function loadStyles(): Promise<void> {
  for (const link of document.querySelectorAll<HTMLLinkElement>('link[data-failed]')) {
    let current: Element = link;
    await retry(link.href, () => {
      const next = Object.assign(document.createElement('link'), {
        rel: 'stylesheet',
        crossOrigin: '',
        href: link.href,
      });
      const loading = new Promise((resolve, reject) => {
        next.onload = resolve;
        next.onerror = () => reject(new TypeError(`Failed to load ${next.href}`));
      });
      current.replaceWith(next);
      current = next;
      return loading;
    });
  }
}

/** Calls `load` again after each failed download: some seconds later, or as soon as the device is online. */
async function retry(file: string, load: () => Promise<unknown>): Promise<void> {
  for (let isReachable = false; ; ) {
    try {
      await load();
      return;
    } catch (error) {
      // A failed download is a TypeError. Other errors come from the app's code, where another attempt wouldn't help.
      if (!(error instanceof TypeError)) throw error;
      console.warn('Failed to load the app, trying again', error);
    }
    // Some browsers remember a failed import until the page is reloaded. Reloads only once, because more wouldn't help.
    if (isReachable && !isReloaded()) location.reload();
    await new Promise(resolve => {
      addEventListener('online', resolve, { once: true });
      setTimeout(resolve, RETRY_MS);
    });
    isReachable = await fetch(file).then(
      response => response.ok,
      () => false,
    );
  }
}

function isReloaded(): boolean {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return visit?.type === 'reload';
}
