/** Part of index.html that loads the app's code, and tries again after failed downloads. */

/** Time between two attempts to load a file, in milliseconds. */
const RETRY_MS = 4000;

/** Entry of `sessionStorage` that marks a reload by this file, not by the learner. */
const RELOADED = 'reloaded';
const wasReloaded = takeMark();

/** Starts to download scripts and style sheets in advance. `runCode` handles scripts that can't be downloaded. */
export function fetchCode(files: readonly string[]): void {
  for (const href of files) {
    if (href.endsWith('.css')) fetchFile(href);
    else
      document.head.append(
        Object.assign(document.createElement('link'), { rel: 'modulepreload', crossOrigin: '', href }),
      );
  }
}

/**
 * Starts to download a file that the app loads later. Doesn't use a link: after a failed preload, some browsers never
 * load the file until the page is reloaded.
 */
export const fetchFile = (file: string): void => void fetch(file).catch(() => {});

/** Loads and runs the app's scripts one by one, so that the page can respond to touches in between. */
export async function runCode(files: readonly string[]): Promise<void> {
  await loadStyles();
  for (const file of files.filter(name => name.endsWith('.js'))) {
    await retry(file, () => import(/* @vite-ignore */ file));
    await new Promise(resolve => setTimeout(resolve));
  }
}

/** Downloads the app's style sheet again if the first download failed. */
async function loadStyles(): Promise<void> {
  // index.html sets the attribute `data-failed` if a style sheet can't be downloaded.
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

/** Calls `load` until it succeeds. Waits between two attempts for some seconds, or until the device is online. */
async function retry(file: string, load: () => Promise<unknown>): Promise<void> {
  for (let isReachable = false; ; ) {
    try {
      await load();
      return;
    } catch (error) {
      // Failed downloads throw a `TypeError`. Other errors come from the app's code, so another attempt wouldn't help.
      if (!(error instanceof TypeError)) throw error;
      console.warn('Failed to load the app, trying again', error);
    }
    // Some browsers repeat a failed import only after a reload.
    if (isReachable && !wasReloaded) reload();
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

/**
 * Reloads the page once. Does nothing if the browser refuses storage, because the app then couldn't remember the reload
 * and might reload forever.
 */
function reload(): void {
  try {
    sessionStorage.setItem(RELOADED, 'true');
    location.reload();
  } catch {}
}

/** Removes the mark of a reload, so that this file can reload the page again after the learner has reloaded it. */
function takeMark(): boolean {
  try {
    const isMarked = sessionStorage.getItem(RELOADED) !== null;
    sessionStorage.removeItem(RELOADED);
    return isMarked;
  } catch {
    return false;
  }
}
