/** Opens web pages outside the app: in a browser tab, or in a small window over the app. */
import { isInShell, type Shell, shell } from './shell';

/** Thrown when a web page can't be opened: the device has no browser, or the browser blocked the new window. */
export class BrowserTabError extends Error {
  override readonly name = 'BrowserTabError';
}

export async function launchUrlFull(address: string): Promise<void> {
  if (isInShell()) await openFromShell(address);
  else openWindow(address, '');
}

/** Window over the app in which the learner signs in with Google or Apple. */
export interface Sheet {
  show(address: string): Promise<void>;
  close(): Promise<void>;
  /** Resolves when the window is closed, by the learner or by `close`. */
  readonly closed: Promise<void>;
}

/**
 * Opens an empty window over the app. Its `show` method loads a page later. Call this function directly in the handler
 * of a tap, because browsers block windows that are opened at any other time.
 */
export function launchUrlSheet(): Sheet {
  if (isInShell()) return sheetOfShell();
  const sheet = openWindow('', `popup,width=${window.innerWidth},height=${window.innerHeight}`);
  return {
    show: async address => sheet.location.replace(address),
    close: async () => sheet.close(),
    closed: whenClosed(sheet),
  };
}

function openWindow(address: string, features: string): Window {
  const opened = window.open(address, '_blank', features);
  if (!opened) throw new BrowserTabError('No browser tab could be opened');
  // Prevents the opened page from controlling the app's window.
  opened.opener = null;
  return opened;
}

/**
 * Resolves when a window is closed and the app has the focus again. `closed` alone isn't enough, because it becomes
 * true too early if the window opens a page with a `Cross-Origin-Opener-Policy` header. Checks every half second,
 * because browsers send no event when a window is closed.
 */
async function whenClosed(opened: Window): Promise<void> {
  while (!(opened.closed && document.hasFocus())) await new Promise(resolve => setTimeout(resolve, 500));
}

/** Opens a web page from the Android app, in a browser tab on top of the app. */
export async function openFromShell(address: string, plugins: Shell<'Browser'> = shell): Promise<void> {
  const { Browser } = await plugins();
  try {
    await Browser.open({ url: address });
  } catch (error) {
    throw new BrowserTabError('No browser tab could be opened', { cause: error });
  }
}

export function sheetOfShell(plugins: Shell<'Browser'> = shell): Sheet {
  const closed = plugins().then(
    ({ Browser }) =>
      new Promise<void>(resolve => {
        const listener = Browser.addListener('browserFinished', () => {
          void listener.then(({ remove }) => remove());
          resolve();
        });
      }),
  );
  return {
    show: address => openFromShell(address, plugins),
    close: async () => (await plugins()).Browser.close(),
    closed,
  };
}
