import PocketBase, { ClientResponseError } from 'pocketbase';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { BackendType } from '../backend_type';
import type { AnyModel, Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { LocalSettings } from '../settings/local_settings';
import { tellNotRead, tellNotSaved, tellPartlyRead } from '../state/storage_notice';
import { LocalStorage, type Sort } from '../storage/local_storage';
import { OverError, removeCopies, Synchronisation } from '../sync/synchronisation';
import type { AccountClient, SignInProvider } from './account_client';
import { BackendClient, type FindAllOptions, type FindOptions, type LogoutOptions } from './backend_client';
import { StoredSignIn } from './stored_sign_in';

const USERS = 'users';

const failures = {
  find: {
    user: "user is not set, can't fetch model",
    local: 'error while fetching local model',
    remote: 'error while fetching remote model',
  },
  findAll: {
    user: "user is not set, can't fetch models",
    local: 'error while fetching local data',
    remote: 'error while fetching remote data, returning local data as is',
  },
};

/** Who the records without an account belong to. */
const LOCAL_USER = 'local';
/** How long after a failure the server is tried again, in milliseconds, if nothing else says that there is a line. */
const PATIENCE = 60_000;
const PROVIDERS: readonly SignInProvider[] = ['apple', 'google'];

/** Whoever signs in with Apple may hide the address behind one of this domain. */
const APPLE_RELAY = '@privaterelay.appleid.com';

/** The client of a learner with an account: a copy here, a copy on the account server. */
export class PocketBaseClient implements AccountClient {
  private readonly signIn = new StoredSignIn();
  private readonly server: PocketBase;
  /** From a sign-in to the next sign-out. */
  private session: Synchronisation | undefined;
  /** The kinds whose copy here may lack something of the server's. */
  private readonly outdated = new Set<ModelSchema<AnyModel>>();
  private retry?: ReturnType<typeof setTimeout>;
  private hasJustLoggedIn = false;

  constructor(
    address: string,
    private readonly pause = (milliseconds: number) =>
      new Promise<void>(resolve => setTimeout(resolve, milliseconds)),
  ) {
    // Equal requests at the same time are meant.
    this.server = new PocketBase(address, this.signIn).autoCancellation(false);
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

  async login(email: string, password: string): Promise<void> {
    LOG.info(`PocketBaseClient.login email=${email}`);
    await this.users.authWithPassword(email, password);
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
      // The account is there, and works without.
      this.fail('PocketBaseClient.signUp error while requesting verification', error);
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
    // Only a connection that cancels requests can end a sign-in that the learner has given up.
    const server = new PocketBase(this.server.baseURL, this.signIn);
    const cancel = () => server.cancelAllRequests();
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
    this.refreshStatus();
    try {
      const answer = await this.server.send(`/api/collections/${USERS}/auth-refresh`, { method: 'POST' });
      // Who has signed out meanwhile stays so.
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
        this.fail(`PocketBaseClient.autoRefresh ${failure}`, error);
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
    if (user && isDelete) LocalSettings.accountDelete.value = user;
    else if (user && isReset) LocalSettings.accountReset.value = user;
  }

  getEmail(): string | undefined {
    return this.signIn.record?.email;
  }

  getEmailOrApple(): string | undefined {
    const email = this.getEmail();
    return email?.endsWith(APPLE_RELAY) ? `Apple (${email.slice(0, -APPLE_RELAY.length)})` : email;
  }

  async find<M extends Model<M>>(
    schema: ModelSchema<M>,
    { cached = false }: FindOptions = {},
  ): Promise<M | undefined> {
    const records = await this.read('find', schema, cached);
    return records?.[0];
  }

  findAll<M extends Model<M>>(
    schema: ModelSchema<M>,
    { cached = false, sort }: FindAllOptions = {},
  ): Promise<M[] | undefined> {
    return this.read('findAll', schema, cached, sort);
  }

  private async read<M extends Model<M>>(
    operation: 'find' | 'findAll',
    schema: ModelSchema<M>,
    cached: boolean,
    sort?: Sort,
  ): Promise<M[] | undefined> {
    const { session } = this;
    const call = `PocketBaseClient.${operation} collection=${schema.collection}`;
    if (!session) {
      LOG.severe(`${call} ${failures[operation].user}`);
      return [];
    }
    LOG.info(
      `PocketBaseClient.${operation} user=${session.user} collection=${schema.collection} cached=${cached}`,
    );
    let records: readonly M[] | undefined;
    if (!cached) {
      try {
        records = await session.synchronise(schema);
        this.outdated.delete(schema);
      } catch (error) {
        this.outdated.add(schema);
        this.fail(`${call} ${failures[operation].remote}`, error);
      }
    }
    if (records) return [...records];
    try {
      const found = await LocalStorage.findAll(session.user, schema, false, sort);
      const readable = found.map(([, record]) => record).filter(record => record !== undefined);
      if (readable.length < found.length) tellPartlyRead();
      return readable;
    } catch (error) {
      this.fail(`${call} ${failures[operation].local}`, error);
      tellNotRead(error);
      return cached ? undefined : session.findAllThere(schema).catch(() => undefined);
    }
  }

  async save<M extends Model<M>>(record: M): Promise<M | undefined> {
    const { session } = this;
    const call = `PocketBaseClient.save collection=${record.collection}`;
    if (!session) {
      LOG.severe(`${call} user is not set, can't save model`);
      return undefined;
    }
    LOG.info(`PocketBaseClient.save user=${session.user} collection=${record.collection} model=${record}`);
    try {
      return await session.save(record);
    } catch (error) {
      this.fail(`${call} error while saving locally, will try saving on backend anyway`, error);
      try {
        return await session.saveThere(record);
      } catch (serverError) {
        this.fail(`${call} error while saving on backend`, serverError);
        tellNotSaved(error);
        return undefined;
      }
    }
  }

  async delete<M extends Model<M>>(record: M): Promise<boolean> {
    const { session } = this;
    const call = `PocketBaseClient.delete collection=${record.collection}`;
    if (!session) {
      LOG.severe(`${call} user is not set, can't delete model`);
      return false;
    }
    LOG.info(`PocketBaseClient.delete user=${session.user} collection=${record.collection} model=${record}`);
    try {
      return await session.delete(record);
    } catch (error) {
      this.fail(`${call} error while deleting locally, will try deleting on backend anyway`, error);
      try {
        return await session.deleteThere(record);
      } catch (serverError) {
        this.fail(`${call} error while deleting on backend`, serverError);
        tellNotSaved(error);
        return false;
      }
    }
  }

  async resetAccount(): Promise<boolean> {
    LOG.info('PocketBaseClient.resetAccount');
    if (!this.session) return false;
    // What is still being sent would come back.
    await this.session.end();
    const session = this.begin(this.session.user);
    let isDone = true;
    for (const schema of LocalStorage.schemas) {
      const call = `PocketBaseClient.deleteAll user=${session.user} collection=${schema.collection}`;
      LOG.info(call);
      try {
        await session.deleteAll(schema);
      } catch (error) {
        isDone = false;
        this.outdated.add(schema);
        this.fail(`${call} error while deleting all`, error);
      }
    }
    BackendClient.instance.manualRefresh();
    return isDone;
  }

  async deleteAccount(): Promise<void> {
    LOG.info('PocketBaseClient.deleteAccount');
    const { session } = this;
    if (!session) return;
    // The server deletes the records with the account.
    await this.users.delete(session.user);
    await session.end();
    try {
      await removeCopies(session.user);
    } catch (error) {
      this.fail('PocketBaseClient.deleteAccount error while deleting all', error);
    }
    this.logout();
  }

  async transferLocalData(): Promise<boolean> {
    LOG.info('PocketBaseClient.transferLocalData');
    const { session } = this;
    if (!session) return false;
    let isComplete = true;
    try {
      for (const schema of LocalStorage.schemas) {
        isComplete = (await transferRecords(schema, session)) && isComplete;
      }
      LOG.info('PocketBaseClient.transferLocalData success');
    } catch (error) {
      isComplete = false;
      this.fail('PocketBaseClient.transferLocalData error while transferring data', error);
    }
    BackendClient.instance.manualRefresh();
    void this.catchUp();
    return isComplete;
  }

  /** Sends what the server lacks, and fetches what couldn't be fetched. Call it whenever there may be a line again. */
  async catchUp(): Promise<void> {
    const { session } = this;
    if (!session) return;
    clearTimeout(this.retry);
    for (const schema of LocalStorage.schemas) {
      // What can't be read can't be sent either.
      const isDue = this.outdated.has(schema) || (await session.hasUnsent(schema).catch(() => false));
      if (isDue && this.session === session && (await this.read('findAll', schema, false)))
        BackendClient.instance.manualRefresh();
    }
  }

  /** Tells everyone who is signed in. */
  private refreshStatus({ logout = false, manualLogin = false } = {}): void {
    LOG.info(`PocketBaseClient.refreshStatus logout=${logout}`);
    this.hasJustLoggedIn = manualLogin;
    void this.session?.end();
    this.session = undefined;
    this.outdated.clear();
    if (logout) LocalSettings.logoutReset();
    else if (this.user) this.begin(this.user);
    BackendClient.instance.value = logout ? undefined : this;
    LocalSettings.backend.value = logout ? BackendType.unset : BackendType.pocketBase;
    LOG.info(`PocketBaseClient.refreshStatus user=${this.user}`);
    void this.catchUp();
  }

  private begin(user: string): Synchronisation {
    this.session = new Synchronisation(
      { server: this.server, user, pause: this.pause },
      () => BackendClient.instance.manualRefresh(),
      ({ collection }, error) =>
        this.fail(`PocketBaseClient.findAll collection=${collection} error while syncing models`, error),
    );
    return this.session;
  }

  /** Logs an error, and reports it unless it only says that there is no line. */
  private fail(message: string, error: unknown): void {
    if (error instanceof OverError) return;
    LOG.severe(message, error);
    const answer = error instanceof ClientResponseError ? error : undefined;
    if (answer?.status === 401) this.refreshStatus({ logout: true });
    else if (!answer || !(answer.isAbort || answer.status === 0)) reportError(error, message);
    clearTimeout(this.retry);
    this.retry = setTimeout(() => void this.catchUp(), PATIENCE);
  }
}

/** Copies what was saved without an account into one, and then removes it. False when something can't be read. */
async function transferRecords<M extends Model<M>>(
  schema: ModelSchema<M>,
  session: Synchronisation,
): Promise<boolean> {
  const { collection } = schema;
  LOG.info(`PocketBaseClient.transferLocalData retrieving local models ${collection}`);
  const found = await LocalStorage.findAll(LOCAL_USER, schema, false);
  const readable = found.filter(([, record]) => record);
  LOG.info(`PocketBaseClient.transferLocalData duplicating ${readable.length} with userId=${session.user}`);
  await session.adopt(
    schema,
    readable.map(([, record]) => record as M),
  );
  LOG.info('PocketBaseClient.transferLocalData deleting local models');
  const remove = readable.map(([row]) => row);
  await LocalStorage.saveAll(LOCAL_USER, schema, [], { remove }, true);
  return readable.length === found.length;
}
