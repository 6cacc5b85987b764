/** Finds out what the errors of the account server mean, so that the login pages can explain them. */
import type { AppLocalizations } from '../../l10n/app_localizations';

interface ServerError {
  /** HTTP status, or 0 if the server didn't respond. */
  readonly status?: number;
  readonly response?: {
    readonly data?: Readonly<Record<string, { readonly code?: string }>>;
    /** Minutes after which the learner can try to sign in again. */
    readonly waitMinutes?: number;
  };
  readonly isAbort?: boolean;
  readonly originalError?: unknown;
  readonly message?: string;
}

/** Waiting time after too many attempts to sign in. Used if the server's response doesn't contain `waitMinutes`. */
const LONGEST_WAIT_MINUTES = 5;

/** Returns an error text in the language of `texts`. The learner may change the language while the error is visible. */
export type Explanation = (texts: AppLocalizations) => string;

/** Explains why the server refused a request. Returns undefined for unexpected errors, which the app should report. */
export function explainRefusal(error: unknown): Explanation | undefined {
  const { status, response } = error as ServerError;
  const emailProblem = response?.data?.email?.code;
  if (status === 429) {
    return texts => texts.pageLoginTooManyAttempts(response?.waitMinutes ?? LONGEST_WAIT_MINUTES);
  }
  if (emailProblem === 'validation_not_unique') return texts => texts.pageLoginAlreadyExists;
  return emailProblem ? texts => texts.pageLoginInvalidEmail : undefined;
}

/** Returns true if the email address or the password is wrong. */
export const isWrongPassword = (error: unknown) => (error as ServerError).status === 400;

/** Returns true if the account server can't send mails, so that learners can't reset their password. */
export const isWithoutMail = (error: unknown) =>
  (error as ServerError).response?.data?.email?.code === 'no_mail_server';

/** Returns true if the learner cancelled the sign-in on the page of Google or Apple. */
export function isDeclined(error: unknown): boolean {
  const { originalError } = error as ServerError;
  return (originalError as ServerError | undefined)?.message?.startsWith('OAuth2 redirect error') === true;
}

/** Returns true if the app itself cancelled the request. */
export const isAbort = (error: unknown) =>
  (error as ServerError).isAbort === true || (error as Error).name === 'AbortError';

export function isNetworkError(error: unknown): boolean {
  const { status, originalError } = error as ServerError;
  if (status !== 0) return false;
  if (isAbort(error) || originalError instanceof TypeError) return true;
  const cause = originalError as ServerError | undefined;
  return cause?.status === 0 ? isNetworkError(cause) : /realtime/i.test(cause?.message ?? '');
}
