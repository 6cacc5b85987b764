import type { BackendClient } from './backend_client';

/** External services that a learner can sign in with. */
export type SignInProvider = 'apple' | 'google';

/**
 * Client for a learner with an account. Methods that sign in or sign up throw the account server's errors: `status` is
 * the HTTP status, and `response.data` contains the problem of each field.
 */
export interface AccountClient extends BackendClient {
  /** Returns the providers that are set up on the server. */
  providers(): Promise<readonly SignInProvider[]>;
  /**
   * Signs in. If `isWanted` returns false when the answer arrives, the learner has cancelled the sign-in and the answer
   * is ignored.
   */
  login(email: string, password: string, isWanted?: () => boolean): Promise<void>;
  /** Creates an account without signing in. The server sends an email to confirm the address. */
  signUp(email: string, password: string): Promise<void>;
  resetPassword(email: string): Promise<void>;
  /**
   * Signs in with Apple. Calls `open` with the address of Apple's sign-in page, and resolves when the sign-in is
   * complete.
   */
  appleSignUp(open: (address: string) => void, cancelled?: AbortSignal): Promise<void>;
  googleSignUp(open: (address: string) => void, cancelled?: AbortSignal): Promise<void>;
  /**
   * Restores the stored sign-in. The records on this device can be used at once, while the server checks the sign-in.
   * Never throws.
   */
  autoRefresh(): Promise<void>;
  /** Returns true once after each manual sign-in. Returns false if the app has restored the sign-in. */
  justLoggedIn(): boolean;
  /** Returns true if the app must ask the learner to confirm the deletion of this account. */
  askDelete(): boolean;
  askReset(): boolean;
  /**
   * Moves the records that were saved without an account into this account. They are sent to the server later. Returns
   * false if some of them could not be moved.
   */
  transferLocalData(): Promise<boolean>;
  /** Returns the number of records with changes that the server has not confirmed. */
  countUnsent(): Promise<number>;
  /**
   * Synchronises all records. Call this when the device may be online again, or when the learner returns to the app.
   */
  catchUp(): Promise<void>;
}

export const isAccountClient = (client: BackendClient | undefined): client is AccountClient =>
  client !== undefined && 'askDelete' in client;
