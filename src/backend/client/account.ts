/** Creates the client for accounts. Its code is loaded when it is first needed. */
import { listenToLifecycle } from '../../platform/lifecycle';
import type { AccountClient } from './account_client';

const server: string = import.meta.env.VITE_ACCOUNT_SERVER ?? '';

/** True if the app was built with the address of an account server. Otherwise it offers no accounts. */
export const hasAccounts = server !== '';

let client: Promise<AccountClient> | undefined;

export function accountClient(): Promise<AccountClient> {
  client ??= import('./pocketbase_client')
    .then(({ PocketBaseClient }) => {
      const opened = new PocketBaseClient(new URL(server, document.baseURI).href);
      const catchUp = () => void opened.catchUp();
      listenToLifecycle({ resumed: catchUp });
      // Two windows side by side both stay visible, so switching between them only triggers `focus`.
      for (const event of ['online', 'focus']) addEventListener(event, catchUp);
      return opened;
    })
    .catch(error => {
      // After a failed download, the next call loads the code again.
      client = undefined;
      throw error;
    });
  return client;
}
