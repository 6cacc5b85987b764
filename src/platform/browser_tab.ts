/** Opens web pages outside the app: in a browser tab, or in a small window over the app. */
import { isInShell, type Shell, shell } from './shell';

/** There is no browser, or it refused. */
export class BrowserTabError extends Error {
  override readonly name = 'BrowserTabError';
}

export async function launchUrlFull(address: string): Promise<void> {
  if (isInShell()) await openFromShell(address);
  else openWindow(address, '');
}

/** A window over the app that the learner comes back from soon, after signing in with another service. */
export interface Sheet {
  show(address: string): Promise<void>;
  close(): Promise<void>;
  /** Resolves once the window is closed, also by the learner. */
  readonly closed: Promise<void>;
}

/**
 * To be called while the learner's tap is handled, since browsers let nothing else open a window. What it shows can
 * come later.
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
  // The page has no business with the window that opened it.
  opened.opener = null;
  return opened;
}

/** No event tells of it. A service may cut the tie between its page and ours, which looks as if it were closed. */
async function whenClosed(opened: Window): Promise<void> {
  while (!(opened.closed && document.hasFocus())) await new Promise(resolve => setTimeout(resolve, 500));
}

/** Shows a tab of the device's browser over the app. */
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
