/** The way to the learner's account. The client's code is fetched when an account is used. */
import { listenToLifecycle } from '../../platform/lifecycle';
import type { AccountClient } from './account_client';

const server: string = import.meta.env.VITE_ACCOUNT_SERVER ?? '';

/** Whether this build knows a server for accounts. Without one, nothing offers them. */
export const hasAccounts = server !== '';

let client: Promise<AccountClient> | undefined;

export function accountClient(): Promise<AccountClient> {
  client ??= import('./pocketbase_client')
    .then(({ PocketBaseClient }) => {
      const opened = new PocketBaseClient(new URL(server, document.baseURI).href);
      const catchUp = () => void opened.catchUp();
      listenToLifecycle({ resumed: catchUp });
      // Of two browsers side by side none is ever hidden.
      for (const event of ['online', 'focus']) addEventListener(event, catchUp);
      return opened;
    })
    .catch(error => {
      // The next one who asks tries again.
      client = undefined;
      throw error;
    });
  return client;
}
