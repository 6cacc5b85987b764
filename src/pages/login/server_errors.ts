/** Interprets the errors of the account client for the login pages. */
import type { AppLocalizations } from '../../l10n/app_localizations';

interface ServerError {
  /** HTTP status, or 0 if the server didn't answer. */
  readonly status?: number;
  readonly response?: {
    readonly data?: Readonly<Record<string, { readonly code?: string }>>;
    /** Minutes until the server accepts the next attempt. */
    readonly waitMinutes?: number;
  };
  readonly isAbort?: boolean;
  readonly originalError?: unknown;
  readonly message?: string;
}

/** Time that learners are told to wait if the server's answer doesn't contain `waitMinutes`. */
const LONGEST_WAIT_MINUTES = 5;

/** Returns an error text in the current language, which the learner may change while the error is visible. */
export type Explanation = (texts: AppLocalizations) => string;

/** Explains why the server refused a request. Returns undefined for unexpected errors, which should be reported. */
export function explainRefusal(error: unknown): Explanation | undefined {
  const { status, response } = error as ServerError;
  const emailProblem = response?.data?.email?.code;
  if (status === 429) {
    return texts => texts.pageLoginTooManyAttempts(response?.waitMinutes ?? LONGEST_WAIT_MINUTES);
  }
  if (emailProblem === 'validation_not_unique') return texts => texts.pageLoginAlreadyExists;
  return emailProblem ? texts => texts.pageLoginInvalidEmail : undefined;
}

/** True when the email address and the password don't match. */
export const isWrongPassword = (error: unknown) => (error as ServerError).status === 400;

/** True when the account server can't send mails, so that learners can't reset their password. */
export const isWithoutMail = (error: unknown) =>
  (error as ServerError).response?.data?.email?.code === 'no_mail_server';

/** True when the learner refused the sign-in on the page of Google or Apple. */
export function isDeclined(error: unknown): boolean {
  const { originalError } = error as ServerError;
  return (originalError as ServerError | undefined)?.message?.startsWith('OAuth2 redirect error') === true;
}

/** True when the app cancelled the request. */
export const isAbort = (error: unknown) =>
  (error as ServerError).isAbort === true || (error as Error).name === 'AbortError';

export function isNetworkError(error: unknown): boolean {
  const { status, originalError } = error as ServerError;
  if (status !== 0) return false;
  if (isAbort(error) || originalError instanceof TypeError) return true;
  const cause = originalError as ServerError | undefined;
  return cause?.status === 0 ? isNetworkError(cause) : /realtime/i.test(cause?.message ?? '');
}
