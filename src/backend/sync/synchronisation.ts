import type { AnyModel, Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { ownerOfCommon } from '../storage/common_copies';
import type { Found, RowId } from '../storage/local_rows';
import { LocalStorage } from '../storage/local_storage';
import { type AccountConnection, PocketBaseStorage, type ServerCopy } from '../storage/pocketbase_storage';
import { bringsNews, type Erasure, type Outgoing, planSync, type SyncPlan } from './sync_plan';

/**
 * Number of attempts to send records of which the server's copies keep changing. After that they wait for the next
 * synchronisation.
 */
const MAX_ATTEMPTS = 3;

/** The learner signed out or reset the account while a request was running. This isn't a failure. */
export class SignedOutError extends Error {}

/** What the synchronisation remembers of one kind of record. */
interface KindState<M extends Model<M>> {
  /** The comparison that is running. */
  comparing?: Promise<unknown> | undefined;
  /** Set while records are being sent; `again` if others were changed meanwhile. */
  sending?: 'once' | 'again' | undefined;
  /** Settles when all queued changes of single records have been sent, or have failed. */
  queue: Promise<void>;
  /** Records that were sent without an answer so far, by identity. */
  readonly sent: Map<string, M[]>;
  /** The server's copies as they were last seen, by identity. Without them each change would have to ask for its copy. */
  readonly seen: Map<string, ServerCopy<M>>;
}

/**
 * Keeps the records of this device and of the account server equal, from a sign-in to the next sign-out or reset. Records
 * are saved on this device first, and count as sent when the server has confirmed them.
 */
export class Synchronisation {
  private readonly connection: AccountConnection;
  private hasEnded = false;
  private readonly work = new Set<Promise<unknown>>();
  private readonly kinds = new Map<string, KindState<never>>();

  constructor(
    connection: AccountConnection,
    /** Called when this device has taken over changes from the server. */
    private readonly onNews: () => void,
    private readonly onError: (schema: ModelSchema<AnyModel>, error: unknown) => void,
  ) {
    const pause = async (milliseconds: number) => {
      await connection.pause(milliseconds);
      this.check();
    };
    this.connection = { ...connection, pause };
  }

  get isOver(): boolean {
    return this.hasEnded;
  }

  private get user(): string {
    return this.connection.user;
  }

  private stateOf<M extends Model<M>>({ collection }: ModelSchema<M>): KindState<M> {
    const known = this.kinds.get(collection) as KindState<M> | undefined;
    if (known) return known;
    const state: KindState<M> = { queue: Promise.resolve(), sent: new Map(), seen: new Map() };
    this.kinds.set(collection, state as unknown as KindState<never>);
    return state;
  }

  /** Stops all work. Nothing is written on this device or sent after the promise has resolved. */
  async end(): Promise<void> {
    this.hasEnded = true;
    await Promise.allSettled(this.work);
  }

  private check(): void {
    if (this.hasEnded) throw new SignedOutError();
  }

  private async answer<T>(request: Promise<T>): Promise<T> {
    const answer = await request;
    this.check();
    return answer;
  }

  /** Lets `end` wait for work. After the end, every failure becomes a `SignedOutError`. */
  private track<T>(work: Promise<T>): Promise<T> {
    const tracked = work
      .catch(error => {
        this.check();
        throw error;
      })
      .finally(() => this.work.delete(tracked));
    this.work.add(tracked);
    return tracked;
  }

  /**
   * Compares all records of a kind with the server's, and resolves when this device has the server's changes. Changes to
   * the server are sent afterwards. Returns `undefined` if another call has just compared the same kind.
   */
  async synchronise<M extends Model<M>>(schema: ModelSchema<M>): Promise<SyncPlan<M> | undefined> {
    const state = this.stateOf(schema);
    if (state.comparing) {
      await state.comparing;
      // A record may have been saved after that comparison had read this device.
      return (await LocalStorage.hasUnsent(this.user, schema)) ? this.synchronise(schema) : undefined;
    }
    const comparison = this.track(this.compare(schema));
    state.comparing = comparison;
    const plan = await comparison.finally(() => {
      state.comparing = undefined;
    });
    if (plan.outgoing.length + plan.erase.length > 0) this.startSending(schema, plan);
    return plan;
  }

  private startSending<M extends Model<M>>(schema: ModelSchema<M>, plan: SyncPlan<M>): void {
    const state = this.stateOf(schema);
    if (state.sending) {
      state.sending = 'again';
      return;
    }
    state.sending = 'once';
    this.track(this.sendAll(schema, plan))
      .catch(error => this.onError(schema, error))
      .finally(() => {
        state.sending = undefined;
      });
  }

  /** Carries out a plan, and compares again until nothing is left to send. */
  private async sendAll<M extends Model<M>>(schema: ModelSchema<M>, first: SyncPlan<M>): Promise<void> {
    const state = this.stateOf(schema);
    let plan = first;
    for (let attempts = 0; attempts < MAX_ATTEMPTS; ) {
      const isDone = await this.send(schema, plan);
      if (isDone && state.sending === 'once') return;
      if (!isDone) attempts++;
      state.sending = 'once';
      plan = await this.compare(schema);
      if (bringsNews(plan)) this.onNews();
    }
  }

  private async compare<M extends Model<M>>(schema: ModelSchema<M>): Promise<SyncPlan<M>> {
    this.check();
    // Read before the request: rows that change while the server answers are then recognised, and stay as they are.
    const local = await LocalStorage.findAll(this.user, schema, true);
    const remote = await this.answer(PocketBaseStorage.findAll(this.connection, schema, local));
    const { seen } = this.stateOf(schema);
    seen.clear();
    this.remember(schema, remote);
    return this.applyPlan(schema, local, remote);
  }

  private remember<M extends Model<M>>(schema: ModelSchema<M>, copies: readonly ServerCopy<M>[]): void {
    if (schema.isUnchanging) return;
    const { seen } = this.stateOf(schema);
    for (const copy of copies) seen.set(copy.identity, copy);
  }

  /** Sends one record that was saved or deleted on this device. */
  push<M extends Model<M>>(record: M): void {
    const { schema } = record;
    this.enqueue(schema, () => this.pushNow(record)).catch(error => this.onError(schema, error));
  }

  /** Changes single records of a kind one after another, since each change builds on the one before. */
  private enqueue<T>(schema: ModelSchema<AnyModel>, change: () => Promise<T>): Promise<T> {
    const state = this.stateOf(schema);
    const result = this.track(state.queue.then(change));
    state.queue = result.then(
      () => {},
      () => {},
    );
    return result;
  }

  private async pushNow<M extends Model<M>>(record: M): Promise<void> {
    const { schema } = record;
    for (let attempts = 0; attempts < MAX_ATTEMPTS; attempts++) {
      this.check();
      const found = await LocalStorage.find(this.user, schema, record, true);
      const mine = found?.[1];
      if (!mine || mine.synced) return;
      const expected = attempts === 0 ? this.expectedCopies(mine) : undefined;
      const copies = expected ?? (await this.answer(PocketBaseStorage.find(this.connection, record)));
      const plan = await this.applyPlan(schema, [found], copies);
      if (bringsNews(plan)) this.onNews();
      await this.send(schema, plan);
    }
  }

  /**
   * Returns the server's copies of a record without asking for them, if they are likely to be right: none of a new
   * record, or the one that this device has seen last. The server refuses the change if it has another copy.
   */
  private expectedCopies<M extends Model<M>>(mine: M): readonly ServerCopy<M>[] | undefined {
    // A deleted record that was sent without an answer may be on the server.
    if (mine.base === 0) return mine.deleted ? undefined : [];
    const copy = this.stateOf(mine.schema).seen.get(mine.identity);
    return copy?.version === mine.base ? [copy] : undefined;
  }

  /** Makes the changes of a plan on this device. */
  private async applyPlan<M extends Model<M>>(
    schema: ModelSchema<M>,
    local: readonly Found<M>[],
    remote: readonly ServerCopy<M>[],
  ): Promise<SyncPlan<M>> {
    const { sent } = this.stateOf(schema);
    const plan = planSync(local, remote, { sent, common: await this.commonCopies(schema, local) });
    // A server may answer an expired sign-in with an empty list.
    if (plan.remove.length > 0 && remote.length === 0) await this.confirmSignIn();
    await LocalStorage.saveAll(this.user, schema, local, plan, true);
    return plan;
  }

  private async commonCopies<M extends Model<M>>(
    schema: ModelSchema<M>,
    local: readonly Found<M>[],
  ): Promise<ReadonlyMap<string, M>> {
    if (schema.isUnchanging || local.every(([, record]) => record?.synced !== false)) return new Map();
    const found = await LocalStorage.findAll(ownerOfCommon(this.user), schema, false);
    return new Map(found.flatMap(([, copy]) => (copy ? [[copy.identity, copy]] : [])));
  }

  private async confirmSignIn(): Promise<void> {
    await this.answer(this.connection.server.send('/api/collections/users/auth-refresh', { method: 'POST' }));
  }

  /** Makes the changes of a plan on the server. Returns false if the server has refused some of them. */
  private async send<M extends Model<M>>(
    schema: ModelSchema<M>,
    { outgoing, erase }: SyncPlan<M>,
  ): Promise<boolean> {
    const areSaved = outgoing.length === 0 || (await this.saveOutgoing(schema, outgoing));
    const areDeleted = erase.length === 0 || (await this.deleteErased(schema, erase));
    return areSaved && areDeleted;
  }

  private async saveOutgoing<M extends Model<M>>(
    schema: ModelSchema<M>,
    outgoing: readonly Outgoing<M>[],
  ): Promise<boolean> {
    const { sent } = this.stateOf(schema);
    for (const { record, isOwn } of outgoing) {
      if (isOwn) sent.set(record.identity, [...(sent.get(record.identity) ?? []), record]);
    }
    let saved = 0;
    for await (const confirmed of PocketBaseStorage.saveAll(this.connection, schema, outgoing)) {
      this.check();
      saved += confirmed.length;
      const confirm: [RowId, ServerCopy<M>][] = [];
      const update: [RowId, M][] = [];
      for (const [{ row, record, isOwn }, copy] of confirmed) {
        const earlier = sent.get(record.identity) ?? [];
        sent.set(record.identity, earlier.slice(earlier.indexOf(record) + 1));
        if (isOwn) confirm.push([row, copy]);
        else if (copy.record) update.push([row, copy.record]);
      }
      this.remember(
        schema,
        confirmed.map(([, copy]) => copy),
      );
      await LocalStorage.saveAll(this.user, schema, [], { confirm, update }, true);
      if (update.length > 0) this.onNews();
    }
    return saved === outgoing.length;
  }

  private async deleteErased<M extends Model<M>>(
    schema: ModelSchema<M>,
    erasures: readonly Erasure<M>[],
  ): Promise<boolean> {
    let deleted = 0;
    for await (const confirmed of PocketBaseStorage.deleteAll(this.connection, schema, erasures)) {
      this.check();
      deleted += confirmed.length;
      await LocalStorage.saveAll(this.user, schema, [], { remove: confirmed.map(({ row }) => row) }, true);
    }
    return deleted === erasures.length;
  }

  /** Reads the server's records, for a device that can't store any. */
  async findAllOnServer<M extends Model<M>>(schema: ModelSchema<M>): Promise<M[]> {
    const copies = await this.answer(PocketBaseStorage.findAll(this.connection, schema));
    return copies.flatMap(({ record }) => record ?? []);
  }

  saveOnServer<M extends Model<M>>(record: M): Promise<M | undefined> {
    return this.enqueue(record.schema, async () => {
      const [copy] = await this.answer(PocketBaseStorage.find(this.connection, record));
      const merged = record.merge(copy?.record);
      if (!merged || merged.hasSameValues(copy?.record)) return undefined;
      const writes = [{ record: merged, copy }];
      for await (const confirmed of PocketBaseStorage.saveAll(this.connection, record.schema, writes)) {
        if (confirmed.length > 0) return merged;
      }
      throw new Error('The account server refused a record');
    });
  }

  deleteOnServer<M extends Model<M>>(record: M): Promise<boolean> {
    return this.enqueue(record.schema, async () => {
      const copies = await this.answer(PocketBaseStorage.find(this.connection, record));
      const erasures = copies.map(copy => ({ copy }));
      for await (const deleted of PocketBaseStorage.deleteAll(this.connection, record.schema, erasures)) {
        if (deleted.length > 0) return true;
      }
      return false;
    });
  }

  /** Deletes the server's records of a kind that are older than `before`, except those that this device has saved since. */
  async eraseAll<M extends Model<M>>(
    schema: ModelSchema<M>,
    before = Number.POSITIVE_INFINITY,
  ): Promise<void> {
    for (let attempts = 0; attempts < MAX_ATTEMPTS; attempts++) {
      const remote = await this.answer(PocketBaseStorage.findAll(this.connection, schema));
      const local = await LocalStorage.findAll(this.user, schema, false);
      const isNew = new Set(local.map(([, record]) => record?.synced && record.identity));
      const old = remote.filter(({ identity, version }) => version < before && !isNew.has(identity));
      const erasures = old.map(copy => ({ copy }));
      let left = erasures.length;
      for await (const deleted of PocketBaseStorage.deleteAll(this.connection, schema, erasures)) {
        this.check();
        left -= deleted.length;
      }
      if (left === 0) return;
    }
    throw new Error(`The account server still has records of ${schema.collection}`);
  }
}
