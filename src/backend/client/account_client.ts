import type { BackendClient } from './backend_client';

/** Who can vouch for a learner besides the account server itself. */
export type SignInProvider = 'apple' | 'google';

/**
 * The client of a learner with an account. Pages see the account server's own errors from what signs in or up:
 * their `status`, and in `response.data` what was wrong with each field.
 */
export interface AccountClient extends BackendClient {
  /** Which of them this server knows: a provider that isn't set up has no button. */
  providers(): Promise<readonly SignInProvider[]>;
  /** Signs in, unless the learner has given that up when the answer comes: by then somebody else may have. */
  login(email: string, password: string, isWanted?: () => boolean): Promise<void>;
  /** Creates the account and has the address confirmed by mail. It doesn't sign in. */
  signUp(email: string, password: string): Promise<void>;
  resetPassword(email: string): Promise<void>;
  /** Hands over the provider's address, to be opened for the learner, and waits until the sign-in is complete. */
  appleSignUp(open: (address: string) => void, cancelled?: AbortSignal): Promise<void>;
  googleSignUp(open: (address: string) => void, cancelled?: AbortSignal): Promise<void>;
  /** Goes on with the stored sign-in: the local copy is there at once, the server is asked meanwhile. Never fails. */
  autoRefresh(): Promise<void>;
  /** True once after each sign-in by the learner. */
  justLoggedIn(): boolean;
  /** Whether the learner has asked to delete this account and hasn't confirmed it yet. */
  askDelete(): boolean;
  askReset(): boolean;
  /** Moves what was saved without an account into it, to be sent when it can. False when something is left behind. */
  transferLocalData(): Promise<boolean>;
  /** How many of the learner's records are changed on this device, but not yet on the account server. */
  countUnsent(): Promise<number>;
  /** Compares both sides, and sends what is unsent. To be called when there may be a line again, or someone who looks. */
  catchUp(): Promise<void>;
}

export const isAccountClient = (client: BackendClient | undefined): client is AccountClient =>
  client !== undefined && 'askDelete' in client;
