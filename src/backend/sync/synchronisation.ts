import type { AnyModel, Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import type { Found, RowId } from '../storage/local_rows';
import { LocalStorage } from '../storage/local_storage';
import { type AccountConnection, PocketBaseStorage, type ServerCopy } from '../storage/pocketbase_storage';
import { ownerOfSyncedCopies } from '../storage/synced_copies';
import { changesDevice, type Erasure, type Outgoing, planSync, type SyncPlan } from './sync_plan';

/** Number of attempts to send records if other devices keep changing them. The next synchronisation tries again. */
const MAX_ATTEMPTS = 3;

/** Thrown when the learner signs out or resets the account while a request is running. This isn't a failure. */
export class SignedOutError extends Error {}

/** State of the synchronisation for one kind of record. */
interface KindState<M extends Model<M>> {
  /** Resolves when the running comparison with the server's records has ended. Undefined if none is running. */
  comparing?: Promise<unknown> | undefined;
  /** Set while records are being sent: `again` if newer changes must be sent afterwards, otherwise `once`. */
  sending?: 'once' | 'again' | undefined;
  /** Identities of the new records that are being sent. */
  creating?: ReadonlySet<string> | undefined;
  /** Resolves when all changes to single records have been sent or have failed. */
  queue: Promise<void>;
  /** Sent records that the server hasn't confirmed yet. The keys are the identities of the records. */
  readonly sent: Map<string, M[]>;
  /**
   * Latest known copies of the server's records, by `Model.identity`. With them, a change can be sent without first
   * requesting the server's copy.
   */
  readonly lastCopies: Map<string, ServerCopy<M>>;
}

/**
 * Keeps the records on this device and on the account server equal, from a sign-in to the next sign-out or reset.
 * Records are saved on this device first, and count as sent when the server has confirmed them.
 */
export class Synchronisation {
  private readonly connection: AccountConnection;
  hasEnded = false;
  private readonly work = new Set<Promise<unknown>>();
  private readonly kinds = new Map<string, KindState<never>>();

  constructor(
    connection: AccountConnection,
    /** Called after changes from the server were saved on this device. */
    private readonly onServerChanges: () => void,
    private readonly onError: (schema: ModelSchema<AnyModel>, error: unknown) => void,
  ) {
    const pause = async (milliseconds: number) => {
      await connection.pause(milliseconds);
      this.check();
    };
    this.connection = { ...connection, pause };
  }

  private get user(): string {
    return this.connection.user;
  }

  private stateOf<M extends Model<M>>({ collection }: ModelSchema<M>): KindState<M> {
    const known = this.kinds.get(collection) as KindState<M> | undefined;
    if (known) return known;
    const state: KindState<M> = { queue: Promise.resolve(), sent: new Map(), lastCopies: new Map() };
    this.kinds.set(collection, state as unknown as KindState<never>);
    return state;
  }

  /** Stops the synchronisation. After the promise has resolved, nothing more is sent or written on this device. */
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

  /** Registers a running task, so that `end()` can wait until the task is finished. */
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
   * Synchronises all records of one kind. Resolves when this device has the server's changes. The changes of this
   * device are sent afterwards. Returns `undefined` if another call has just synchronised the same kind.
   */
  async synchronise<M extends Model<M>>(schema: ModelSchema<M>): Promise<SyncPlan<M> | undefined> {
    const state = this.stateOf(schema);
    if (state.comparing) {
      await state.comparing;
      // Synchronises again if the learner has saved a record during the previous synchronisation.
      return (await LocalStorage.hasUnsent(this.user, schema)) ? this.synchronise(schema) : undefined;
    }
    const comparison = this.track(this.compare(schema));
    state.comparing = comparison;
    const plan = await comparison.finally(() => {
      state.comparing = undefined;
    });
    // Synchronises again if this device was sending records at the same time. The server's changes to these records may
    // not have been saved on this device.
    const isRepeated = state.sending !== undefined && plan.update.length > 0;
    if (plan.outgoing.length + plan.erase.length > 0 || isRepeated) this.startSending(schema, plan);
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

  /** Sends changes to the account server until no unsent changes are left. Gives up after several failures. */
  private async sendAll<M extends Model<M>>(schema: ModelSchema<M>, first: SyncPlan<M>): Promise<void> {
    const state = this.stateOf(schema);
    let plan = first;
    for (let attempts = 0; attempts < MAX_ATTEMPTS; ) {
      state.creating = new Set(plan.outgoing.flatMap(({ record, copy }) => (copy ? [] : record.identity)));
      const isDone = await this.withoutDeleted(schema, plan)
        .then(current => this.send(schema, current))
        .finally(() => {
          state.creating = undefined;
        });
      if (isDone && state.sending === 'once') return;
      if (!isDone) attempts++;
      state.sending = 'once';
      plan = await this.compare(schema);
      if (changesDevice(plan)) this.onServerChanges();
    }
  }

  /**
   * Removes new records from a plan if the learner has deleted them since the plan was made. Later deletions wait until
   * the plan has been sent.
   */
  private async withoutDeleted<M extends Model<M>>(
    schema: ModelSchema<M>,
    plan: SyncPlan<M>,
  ): Promise<SyncPlan<M>> {
    if (schema.isUnchanging || plan.outgoing.every(({ copy }) => copy)) return plan;
    const found = await LocalStorage.findAll(this.user, schema, false);
    const rows = new Set(found.map(([{ id }]) => id));
    return { ...plan, outgoing: plan.outgoing.filter(({ row, copy }) => copy || rows.has(row.id)) };
  }

  private async compare<M extends Model<M>>(schema: ModelSchema<M>): Promise<SyncPlan<M>> {
    // Waits until earlier changes have been sent. Otherwise, the server's responses would change this device's records
    // while they are compared with the server's records.
    await this.stateOf(schema).queue;
    this.check();
    // Reads this device's records first, to recognise changes that the learner makes while the server answers.
    const local = await LocalStorage.findAll(this.user, schema, true);
    const late = new Set(local.flatMap(([, mine]) => (mine && this.mustWait(mine) ? mine.identity : [])));
    const remote = await this.answer(PocketBaseStorage.findAll(this.connection, schema, local));
    const { lastCopies } = this.stateOf(schema);
    lastCopies.clear();
    this.remember(schema, remote);
    return this.applyPlan(
      schema,
      local.filter(([, mine]) => !mine || !late.has(mine.identity)),
      remote.filter(({ identity }) => !late.has(identity)),
    );
  }

  /**
   * Returns true if a deletion must be sent later, because a running `sendAll` may still create the deleted record on
   * the server.
   */
  private mustWait<M extends Model<M>>({ schema, deleted, identity }: M): boolean {
    const state = this.stateOf(schema);
    if (!deleted || !state.creating?.has(identity)) return false;
    state.sending = 'again';
    return true;
  }

  private remember<M extends Model<M>>(schema: ModelSchema<M>, copies: readonly ServerCopy<M>[]): void {
    if (schema.isUnchanging) return;
    const { lastCopies } = this.stateOf(schema);
    for (const copy of copies) lastCopies.set(copy.identity, copy);
  }

  /** Sends one saved or deleted record to the server, without waiting for the result. */
  push<M extends Model<M>>(record: M): void {
    const { schema } = record;
    this.enqueue(schema, () => this.pushNow(record)).catch(error => this.onError(schema, error));
  }

  /**
   * Adds a change to the queue of its collection. Changes run one after another, because each needs the result of the
   * previous one.
   */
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
      if (!mine || mine.synced || this.mustWait(mine)) return;
      const expected = attempts === 0 ? this.expectedCopies(mine) : undefined;
      const copies = expected ?? (await this.answer(PocketBaseStorage.find(this.connection, record)));
      const plan = await this.applyPlan(schema, [found], copies);
      if (changesDevice(plan)) this.onServerChanges();
      // Stops if there is nothing to send, for example because the server doesn't have the deleted record yet.
      if (plan.outgoing.length + plan.erase.length === 0) return;
      await this.send(schema, plan);
    }
  }

  /** Guesses the server's copy of a record, to save a request. After a wrong guess, the server refuses the change. */
  private expectedCopies<M extends Model<M>>(mine: M): readonly ServerCopy<M>[] | undefined {
    // While `base` is 0, the server hasn't confirmed that it saved the record. Returns an empty list, because the
    // server probably has no copy. For a deleted record, returns undefined: the app then asks the server whether there
    // is a copy to delete.
    if (mine.base === 0) return mine.deleted ? undefined : [];
    const copy = this.stateOf(mine.schema).lastCopies.get(mine.identity);
    return copy?.version === mine.base ? [copy] : undefined;
  }

  /** Compares records of this device with the server's copies, and saves the server's changes on this device. */
  private async applyPlan<M extends Model<M>>(
    schema: ModelSchema<M>,
    local: readonly Found<M>[],
    remote: readonly ServerCopy<M>[],
  ): Promise<SyncPlan<M>> {
    this.correctTimes(local);
    const { sent } = this.stateOf(schema);
    const plan = planSync(local, remote, { sent, common: await this.syncedCopies(schema, local) });
    // If the sign-in has expired, the account looks empty. Checks the sign-in, so that no rows are deleted by mistake.
    if (plan.remove.length > 0 && remote.length === 0) await this.confirmSignIn();
    await LocalStorage.saveAll(this.user, schema, local, plan, true);
    this.forgetDeleted(schema, local, remote);
    return plan;
  }

  /**
   * Forgets that deleted records were sent if the server doesn't have them. If the server still doesn't have them at the
   * next synchronisation, their rows are removed from this device.
   */
  private forgetDeleted<M extends Model<M>>(
    schema: ModelSchema<M>,
    local: readonly Found<M>[],
    remote: readonly ServerCopy<M>[],
  ): void {
    const { sent } = this.stateOf(schema);
    const there = new Set(remote.map(({ identity }) => identity));
    for (const [, mine] of local) if (mine?.deleted && !there.has(mine.identity)) sent.delete(mine.identity);
  }

  /**
   * Converts the times of unsent changes to the server's clock, so that they can be compared with the server's copies
   * even if the clock of this device is wrong. The time of a server's copy is the time when the server received it.
   */
  private correctTimes<M extends Model<M>>(local: readonly Found<M>[]): void {
    const now = this.connection.now();
    const difference = now - Date.now();
    for (const [, mine] of local) {
      if (mine?.synced === false) Object.assign(mine, { updated: Math.min(mine.updated + difference, now) });
    }
  }

  private async syncedCopies<M extends Model<M>>(
    schema: ModelSchema<M>,
    local: readonly Found<M>[],
  ): Promise<ReadonlyMap<string, M>> {
    if (schema.isUnchanging || local.every(([, record]) => record?.synced !== false)) return new Map();
    const found = await LocalStorage.findAll(ownerOfSyncedCopies(this.user), schema, true);
    return new Map(found.flatMap(([, copy]) => (copy ? [[copy.identity, copy]] : [])));
  }

  private async confirmSignIn(): Promise<void> {
    await this.answer(this.connection.server.send('/api/collections/users/auth-refresh', { method: 'POST' }));
  }

  /**
   * Sends the changes of a synchronisation plan to the server. Returns false if the server has refused some of them.
   */
  private async send<M extends Model<M>>(
    schema: ModelSchema<M>,
    { outgoing, erase }: SyncPlan<M>,
  ): Promise<boolean> {
    const areSaved = outgoing.length === 0 || (await this.saveRecords(schema, outgoing));
    const areDeleted = erase.length === 0 || (await this.deleteCopies(schema, erase));
    return areSaved && areDeleted;
  }

  private async saveRecords<M extends Model<M>>(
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
      if (update.length > 0) this.onServerChanges();
    }
    return saved === outgoing.length;
  }

  private async deleteCopies<M extends Model<M>>(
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

  /** Reads the records from the server, for a device that can't store them. */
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

  /**
   * Deletes the server's records of one kind that were last changed before the server time `before`. Keeps records that
   * this device has sent since the account was reset.
   */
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
