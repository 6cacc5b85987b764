/** What an error of the account's client tells the login pages. */

interface ServerError {
  /** 0 when no answer came. */
  readonly status?: number;
  readonly response?: { readonly data?: Readonly<Record<string, { readonly code?: string }>> };
  readonly isAbort?: boolean;
  readonly originalError?: unknown;
  readonly message?: string;
}

/** The address and the password don't go together. */
export const isRefused = (error: unknown) => (error as ServerError).status === 400;

export const isEmailTaken = (error: unknown) =>
  (error as ServerError).response?.data?.email?.code === 'validation_not_unique';

/** The learner has told the other service that they don't want to sign in. */
export function isDeclined(error: unknown): boolean {
  const { originalError } = error as ServerError;
  return (originalError as ServerError | undefined)?.message?.startsWith('OAuth2 redirect error') === true;
}

/** A request was given up. */
export const isAbort = (error: unknown) =>
  (error as ServerError).isAbort === true || (error as Error).name === 'AbortError';

export function isNetworkError(error: unknown): boolean {
  const { status, originalError } = error as ServerError;
  if (status !== 0) return false;
  if (isAbort(error) || originalError instanceof TypeError) return true;
  const cause = originalError as ServerError | undefined;
  return cause?.status === 0 ? isNetworkError(cause) : /realtime/i.test(cause?.message ?? '');
}
