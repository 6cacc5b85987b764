/** Opens web pages outside the app: in a browser tab, or in a small window over the app. */
import { isInShell, type Shell, shell } from './shell';

/** The device has no browser, or the browser blocked the new window. */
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
 * Opens an empty window over the app; `show` loads a page into it later. Call this function directly in the handler of
 * a tap: browsers block windows that are opened at any other time.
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
  // Keeps the opened page from controlling the app's window.
  opened.opener = null;
  return opened;
}

/**
 * Polls, because browsers have no event for a closed window. The focus is checked too: a page that cuts its connection
 * to the app (`Cross-Origin-Opener-Policy`) makes its window look closed while it is still open.
 */
async function whenClosed(opened: Window): Promise<void> {
  while (!(opened.closed && document.hasFocus())) await new Promise(resolve => setTimeout(resolve, 500));
}

/** Opens a web page in a tab of the device's browser, over the Android app. */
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
