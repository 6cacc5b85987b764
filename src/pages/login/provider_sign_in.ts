/** Signs in with another service's account, in a window over the app. */
import { accountClient } from '../../backend/client/account';
import type { SignInProvider } from '../../backend/client/account_client';
import { BrowserTabError, launchUrlSheet } from '../../platform/browser_tab';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { isAbort, isDeclined, isNetworkError } from './server_errors';

/** The text that tells the learner why it didn't work. */
export type ProviderTrouble =
  'pageLoginAuthErrorMsg' | 'pageLoginAuthErrorMsgNetwork' | 'pageLoginAuthErrorMsgNoBrowser';

/** The service's last page may close its window before its answer has come here, in milliseconds. */
const ANSWER_TIME = 3000;

/** The learner sees the app again before it tells them anything, in milliseconds. */
const RETURN_TIME = 2000;

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/**
 * Resolves without a text when the learner is signed in or has changed their mind. To be called while their tap is
 * handled. Aborting `attempt` gives it up.
 */
export async function signInWith(
  provider: SignInProvider,
  attempt: AbortController,
  { client = accountClient, launch = launchUrlSheet } = {},
): Promise<ProviderTrouble | undefined> {
  let hasBrowser = true;
  let close = () => {};
  try {
    const sheet = launch();
    close = () => void sheet.close().catch(error => fail('Error while closing OAuth tab', error));
    void sheet.closed.then(() => wait(ANSWER_TIME)).then(() => attempt.abort());
    const open = (address: string) =>
      void sheet.show(address).catch(error => {
        hasBrowser = !(error instanceof BrowserTabError);
        if (hasBrowser) fail('Error while launching OAuth url', error);
        attempt.abort();
      });
    const account = await client();
    attempt.signal.throwIfAborted();
    if (provider === 'google') await account.googleSignUp(open, attempt.signal);
    else await account.appleSignUp(open, attempt.signal);
    LOG.info('LoginPage.successfullOAuth');
    close();
    return undefined;
  } catch (error) {
    if (!hasBrowser || error instanceof BrowserTabError) return 'pageLoginAuthErrorMsgNoBrowser';
    LOG.severe(`Error while using OAuth: ${error}`, error);
    close();
    if (isDeclined(error) || (attempt.signal.aborted && isAbort(error))) return undefined;
    await wait(RETURN_TIME);
    if (isNetworkError(error)) {
      LOG.warning(`Client side network error while using OAuth: ${error}`);
      return 'pageLoginAuthErrorMsgNetwork';
    }
    reportError(error, 'Error while using OAuth');
    return 'pageLoginAuthErrorMsg';
  }
}

function fail(message: string, error: unknown): void {
  LOG.severe(`${message}: ${error}`, error);
  reportError(error, message);
}
