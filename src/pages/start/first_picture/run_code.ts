/** Part of index.html that loads the app's code, and tries again after failed downloads. */

/** Time between two attempts to load a file, in milliseconds. */
const RETRY_MS = 4000;

/** Entry of `sessionStorage` that marks a reload by this file, not by the learner. */
const RELOADED = 'reloaded';
/** Content type of the response after which `retry` has just reloaded the page. Null if the learner opened the page. */
const reloadedFor = takeMark();

/** Starts to download scripts and style sheets in advance. `runCode` handles scripts that can't be downloaded. */
export function fetchCode(files: readonly string[]): void {
  for (const href of files) {
    if (href.endsWith('.css')) {
      fetchFile(href);
      continue;
    }
    const link = document.createElement('link');
    // Removes the link after a failure, because `downloadCode` skips files that have such a link.
    link.onerror = () => link.remove();
    document.head.append(Object.assign(link, { rel: 'modulepreload', crossOrigin: '', href }));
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
  for (const link of document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')) {
    if (hasStyles(link)) continue;
    let current: Element = link;
    await retry(link.href, () => {
      const next = Object.assign(document.createElement('link'), {
        rel: 'stylesheet',
        crossOrigin: '',
        href: link.href,
      });
      const loading = new Promise((resolve, reject) => {
        next.onload = next.onerror = () =>
          hasStyles(next) ? resolve(undefined) : reject(new TypeError(`Failed to load ${next.href}`));
      });
      current.replaceWith(next);
      current = next;
      return loading;
    });
  }
}

/**
 * Returns false if the style sheet couldn't be downloaded. The event `error` isn't enough for this: Chromium reports no
 * error if the server sends index.html in place of a missing file.
 */
function hasStyles({ sheet }: HTMLLinkElement): boolean {
  try {
    return sheet !== null && sheet.cssRules.length > 0;
  } catch {
    // After a failed download, Chromium denies access to `cssRules`.
    return false;
  }
}

/** Calls `load` until it succeeds. Waits between two attempts for some seconds, or until the device is online. */
async function retry(file: string, load: () => Promise<unknown>): Promise<void> {
  for (let type: string | null = null; ; ) {
    try {
      await load();
      return;
    } catch (error) {
      // Failed downloads throw a `TypeError`. Other errors come from the app's code, so another attempt wouldn't help.
      if (!(error instanceof TypeError)) throw error;
      console.warn('Failed to load the app, trying again', error);
    }
    // Some browsers repeat a failed import only after a reload. Many servers send index.html in place of a missing file.
    // The page is then reloaded again when the server has the file.
    if (type && type !== reloadedFor) reload(type);
    await new Promise(resolve => {
      addEventListener('online', resolve, { once: true });
      setTimeout(resolve, RETRY_MS);
    });
    // Replaces the browser's copy of the file, which may be index.html.
    type = await fetch(file, { cache: 'reload' }).then(
      ({ ok, headers }) => (ok ? headers.get('Content-Type') : null),
      () => null,
    );
  }
}

/**
 * Reloads the page once for each content type. Does nothing if the browser refuses storage, because the app then couldn't
 * remember the reload and might reload forever.
 */
function reload(type: string): void {
  try {
    sessionStorage.setItem(RELOADED, type);
    location.reload();
  } catch {}
}

/** Removes the mark of a reload, so that this file can reload the page again after the learner has reloaded it. */
function takeMark(): string | null {
  try {
    const type = sessionStorage.getItem(RELOADED);
    sessionStorage.removeItem(RELOADED);
    return type;
  } catch {
    return null;
  }
}
