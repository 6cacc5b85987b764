import PocketBase, { ClientResponseError } from 'pocketbase';
import { LOG } from '../../platform/logger';
import { BackendType } from '../backend_type';
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { forgetLastLearner, resetSyncedSettings } from '../model/synced_settings';
import { LocalSettings } from '../settings/local_settings';
import type { AccountClient, SignInProvider } from './account_client';
import { AccountRecords, logFailure } from './account_records';
import { BackendClient, type FindAllOptions, type FindOptions, type LogoutOptions } from './backend_client';
import { StoredSignIn } from './stored_sign_in';
import { unfinishedReset } from './unfinished_reset';

const USERS = 'users';

/** Time after which a request without an answer fails. */
const REQUEST_TIMEOUT_MS = 30_000;

/**
 * Refuses redirects. When a browser follows a redirect to another address, it omits the sign-in, and the response would
 * sign the learner out. `no-store` ignores redirects that the browser has cached, because they may no longer exist.
 */
const WITHOUT_REDIRECTS: RequestInit = { redirect: 'error', cache: 'no-store' };

const PROVIDERS: readonly SignInProvider[] = ['apple', 'google'];

/** Domain of the addresses that Apple creates for learners who hide their own. */
const APPLE_RELAY = '@privaterelay.appleid.com';

/** Client for a learner with an account. Records are stored on this device and on the account server. */
export class PocketBaseClient implements AccountClient {
  private readonly signIn = new StoredSignIn();
  private readonly server: PocketBase;
  /** Records of the signed-in learner. `undefined` while nobody is signed in. */
  private records: AccountRecords | undefined;
  private hasJustLoggedIn = false;
  /** True if a request to delete the account got no answer, so that the account may be gone. */
  private mayBeDeleted = false;
  /**
   * Difference between the server's clock and this device's, in milliseconds. Positive if the server is ahead, and
   * undefined before the server's first response.
   */
  private clockDifference: number | undefined;

  constructor(
    address: string,
    private readonly pause = (milliseconds: number) =>
      new Promise<void>(resolve => setTimeout(resolve, milliseconds)),
  ) {
    // By default, the PocketBase client cancels a running request when the app repeats the request.
    this.server = this.connect(address).autoCancellation(false);
    this.server.beforeSend = (url, options) => ({
      url,
      options: { signal: AbortSignal.timeout(REQUEST_TIMEOUT_MS), ...WITHOUT_REDIRECTS, ...options },
    });
    BackendClient.instance.listen(client => {
      if (client === this) return;
      this.closeRecords();
      // Reads the stored sign-in again, because another window may have changed the sign-in.
      this.signIn.restore();
    });
  }

  private closeRecords(): void {
    void this.records?.end();
    this.records = undefined;
  }

  private connect(address: string): PocketBase {
    const server = new PocketBase(address, this.signIn);
    server.afterSend = (response, data) => {
      // The login page of a public network may answer instead of the server. Its status 200 would look like an empty
      // account, its status 401 like an expired sign-in.
      const isForeign =
        [200, 401].includes(response.status) && !response.headers.get('Content-Type')?.includes('json');
      if (isForeign) throw new Error('The answer does not come from the account server');
      const time = Date.parse(response.headers.get('Date') ?? '');
      // Adds one second, because the server rounds its time down to whole seconds.
      if (!Number.isNaN(time)) this.clockDifference = time + 1000 - Date.now();
      return data;
    };
    return server;
  }

  private get users() {
    return this.server.collection(USERS);
  }

  private get user(): string | undefined {
    return this.signIn.record?.id;
  }

  async providers(): Promise<readonly SignInProvider[]> {
    const { oauth2 } = await this.users.listAuthMethods();
    return PROVIDERS.filter(provider => oauth2.providers.some(({ name }) => name === provider));
  }

  async login(email: string, password: string, isWanted = () => true): Promise<void> {
    LOG.info(`PocketBaseClient.login email=${email}`);
    const body = { identity: email, password };
    const answer = await this.server.send(`/api/collections/${USERS}/auth-with-password`, {
      method: 'POST',
      body,
    });
    if (!isWanted()) return;
    this.signIn.save(answer.token, answer.record);
    this.refreshStatus({ manualLogin: true });
  }

  async signUp(email: string, password: string): Promise<void> {
    LOG.info(`PocketBaseClient.signUp email=${email}`);
    LOG.info('PocketBaseClient.signUp create user');
    await this.users.create({
      email,
      password,
      passwordConfirm: password,
      emailVisibility: false,
      verified: false,
    });
    LOG.info('PocketBaseClient.signUp request verification');
    try {
      await this.users.requestVerification(email);
    } catch (error) {
      // Continues after the error, because the account can be used without a confirmed email address.
      logFailure('PocketBaseClient.signUp error while requesting verification', error);
    }
  }

  async resetPassword(email: string): Promise<void> {
    LOG.info(`PocketBaseClient.resetPassword email=${email}`);
    await this.users.requestPasswordReset(email);
  }

  appleSignUp(open: (address: string) => void, cancelled?: AbortSignal): Promise<void> {
    return this.signUpWith('apple', open, cancelled);
  }

  googleSignUp(open: (address: string) => void, cancelled?: AbortSignal): Promise<void> {
    return this.signUpWith('google', open, cancelled);
  }

  private async signUpWith(
    provider: SignInProvider,
    open: (address: string) => void,
    cancelled?: AbortSignal,
  ): Promise<void> {
    // Cancelling the sign-in stops all requests of its connection, so the sign-in has its own connection.
    const server = this.connect(this.server.baseURL);
    const cancel = () => server.cancelAllRequests();
    // Once the learner has signed in with Google or Apple, closing the sign-in window no longer cancels the sign-in.
    server.beforeSend = (url, options) => {
      if (url.includes('/auth-with-oauth2')) cancelled?.removeEventListener('abort', cancel);
      return { url, options: { ...WITHOUT_REDIRECTS, ...options } };
    };
    cancelled?.addEventListener('abort', cancel);
    try {
      await server.collection(USERS).authWithOAuth2({ provider, urlCallback: open, requestKey: provider });
    } finally {
      cancelled?.removeEventListener('abort', cancel);
    }
    this.refreshStatus({ manualLogin: true });
  }

  async autoRefresh(): Promise<void> {
    LOG.info('PocketBaseClient.autoRefresh');
    this.signIn.restore();
    const { token } = this.signIn;
    if (!this.user) {
      this.refreshStatus({ logout: true });
      return;
    }
    // Doesn't ask for confirmation of the account reset again, because the learner has already confirmed it.
    if (unfinishedReset.isOf(this.user)) LocalSettings.accountReset.change('');
    this.refreshStatus();
    try {
      const answer = await this.server.send(`/api/collections/${USERS}/auth-refresh`, { method: 'POST' });
      // The learner signed out while the request was running: don't sign them back in.
      if (this.signIn.token !== token) return;
      this.signIn.save(answer.token, answer.record);
      LOG.info('PocketBaseClient.autoRefresh success');
    } catch (error) {
      if (this.signIn.token !== token) return;
      if (error instanceof ClientResponseError && error.status === 401) {
        LOG.info('PocketBaseClient.autoRefresh expired token, logging out');
        this.refreshStatus({ logout: true });
      } else {
        const failure = error instanceof ClientResponseError ? 'client failure' : 'unknown failure';
        logFailure(`PocketBaseClient.autoRefresh ${failure}`, error);
      }
    }
  }

  justLoggedIn(): boolean {
    const { hasJustLoggedIn } = this;
    this.hasJustLoggedIn = false;
    return hasJustLoggedIn;
  }

  askDelete(): boolean {
    return this.user !== undefined && LocalSettings.accountDelete.value === this.user;
  }

  askReset(): boolean {
    return this.user !== undefined && LocalSettings.accountReset.value === this.user;
  }

  logout({ isDelete = false, isReset = false }: LogoutOptions = {}): void {
    LOG.info('PocketBaseClient.logout');
    const { user } = this;
    this.signIn.clear();
    this.refreshStatus({ logout: true });
    if (user && isDelete) LocalSettings.accountDelete.change(user);
    else if (user && isReset) LocalSettings.accountReset.change(user);
  }

  getEmail(): string | undefined {
    return this.signIn.record?.email;
  }

  getEmailOrApple(): string | undefined {
    const email = this.getEmail();
    return email?.endsWith(APPLE_RELAY) ? `Apple (${email.slice(0, -APPLE_RELAY.length)})` : email;
  }

  async find<M extends Model<M>>(schema: ModelSchema<M>, options?: FindOptions): Promise<M | undefined> {
    return (await this.findAll(schema, options))?.[0];
  }

  async findAll<M extends Model<M>>(
    schema: ModelSchema<M>,
    options?: FindAllOptions,
  ): Promise<M[] | undefined> {
    return this.records
      ? this.records.findAll(schema, options)
      : refuse('findAll', schema, 'fetch models', []);
  }

  async save<M extends Model<M>>(record: M): Promise<M | undefined> {
    return this.records ? this.records.save(record) : refuse('save', record, 'save model', undefined);
  }

  async delete<M extends Model<M>>(record: M): Promise<boolean> {
    return this.records ? this.records.delete(record) : refuse('delete', record, 'delete model', false);
  }

  async resetAccount(): Promise<boolean> {
    LOG.info('PocketBaseClient.resetAccount');
    if (!this.records) return false;
    resetSyncedSettings();
    return this.records.reset();
  }

  async deleteAccount(): Promise<void> {
    LOG.info('PocketBaseClient.deleteAccount');
    const { records } = this;
    if (!records) return;
    try {
      // The server also deletes the records of the account.
      await this.users.delete(records.user);
    } catch (error) {
      const { status } = error as ClientResponseError;
      const isGone = status === 401 && this.mayBeDeleted;
      this.mayBeDeleted = status === 0;
      if (!isGone) throw error;
    }
    await records.end();
    try {
      await records.deleteFromDevice();
    } catch (error) {
      logFailure('PocketBaseClient.deleteAccount error while deleting all', error);
    }
    this.logout();
  }

  async transferLocalData(): Promise<boolean> {
    LOG.info('PocketBaseClient.transferLocalData');
    return this.records ? this.records.transferLocalData() : false;
  }

  async countUnsent(): Promise<number> {
    return (await this.records?.countUnsent()) ?? 0;
  }

  async catchUp(): Promise<void> {
    await this.records?.catchUp();
  }

  /** Makes this client the app's current client after a sign-in, and removes it after a sign-out. */
  private refreshStatus({ logout = false, manualLogin = false } = {}): void {
    LOG.info(`PocketBaseClient.refreshStatus logout=${logout}`);
    this.hasJustLoggedIn = manualLogin;
    if (manualLogin) forgetLastLearner();
    this.closeRecords();
    const { user } = this;
    if (logout) {
      LocalSettings.logoutReset();
    } else if (user) {
      const { server, pause } = this;
      const now = () => Date.now() + (this.clockDifference ?? 0);
      const knowsServerTime = () => this.clockDifference !== undefined;
      const connection = { server, user, pause, now, knowsServerTime, fullCollections: new Set<string>() };
      this.records = new AccountRecords(connection, () => this.refreshStatus({ logout: true }));
    }
    BackendClient.instance.value = logout ? undefined : this;
    LocalSettings.backend.change(logout ? BackendType.unset : BackendType.pocketBase);
    LOG.info(`PocketBaseClient.refreshStatus user=${user}`);
    void this.records?.catchUp();
  }
}

function refuse<T>(
  operation: string,
  { collection }: { readonly collection: string },
  what: string,
  neutral: T,
): T {
  LOG.severe(`PocketBaseClient.${operation} collection=${collection} user is not set, can't ${what}`);
  return neutral;
}
