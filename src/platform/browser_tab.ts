/** Opens web pages outside the app: in a browser tab, or in a small window over the app. */
import { isInShell, type Shell, shell } from './shell';

/** There is no browser, or it refused. */
export class BrowserTabError extends Error {
  override readonly name = 'BrowserTabError';
}

export async function launchUrlFull(address: string): Promise<void> {
  if (isInShell()) await openFromShell(address);
  else open(address, '');
}

/** For pages that the learner comes back from soon, such as a sign-in with another service. */
export async function launchUrlSheet(address: string): Promise<void> {
  if (isInShell()) await openFromShell(address);
  else open(address, `popup,width=${window.innerWidth},height=${window.innerHeight}`);
}

function open(address: string, features: string): void {
  const tab = window.open(address, '_blank', features);
  if (!tab) throw new BrowserTabError('No browser tab could be opened');
  // The page has no business with the window that opened it.
  tab.opener = null;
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
