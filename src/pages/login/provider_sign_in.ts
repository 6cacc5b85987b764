/** Signs in with a Google or Apple account, in a window over the app. */
import { accountClient } from '../../backend/client/account';
import type { SignInProvider } from '../../backend/client/account_client';
import { BrowserTabError, launchUrlSheet } from '../../platform/browser_tab';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { isAbort, isDeclined, isNetworkError } from './server_errors';

/** Key of the text that explains why signing in with Google or Apple failed. */
export type SignInErrorText =
  'pageLoginAuthErrorMsg' | 'pageLoginAuthErrorMsgNetwork' | 'pageLoginAuthErrorMsgNoBrowser';

/**
 * Time to wait for the result after the sign-in window has closed. Google and Apple may close the window before the
 * account server has sent the result to the app.
 */
const RESULT_TIMEOUT_MS = 3000;

/** Delay of the error message after a failed sign-in, so that the learner has returned from the browser by then. */
const ERROR_DELAY_MS = 2000;

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/**
 * Signs in with Google or Apple. Returns undefined if the learner is signed in or has cancelled, otherwise the key of
 * an error text. Call this function directly in the handler of a tap, because browsers block windows that are opened at
 * any other time. Aborting `attempt` cancels the sign-in.
 */
export async function signInWith(
  provider: SignInProvider,
  attempt: AbortController,
  { client = accountClient, launch = launchUrlSheet } = {},
): Promise<SignInErrorText | undefined> {
  let hasBrowser = true;
  let close = () => {};
  try {
    const sheet = launch();
    close = () => void sheet.close().catch(error => fail('Error while closing OAuth tab', error));
    void sheet.closed.then(() => wait(RESULT_TIMEOUT_MS)).then(() => attempt.abort());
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
    await wait(ERROR_DELAY_MS);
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
