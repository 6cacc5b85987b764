import type { AnyModel, Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { RemoteSettings } from '../model/remote_settings';
import type { Found, RowId } from '../storage/local_rows';
import { LocalStorage } from '../storage/local_storage';
import { type AccountConnection, PocketBaseStorage, type ServerCopy } from '../storage/pocketbase_storage';
import { adoptSettings, findCommon, keepCommonSettings } from './common_settings';
import { bringsNews, planSync, type SyncPlan } from './sync_plan';

/** How often what has changed under way is looked at again before it waits for the next occasion. */
const ROUNDS = 3;

/** Says that an answer came after the learner had left the account, or begun anew. It is no error. */
export class OverError extends Error {}

/**
 * Keeps the records on this device and on the account server in step, from a sign-in to the next sign-out. What the
 * learner does is stored here first; only what the server has confirmed counts as sent.
 */
export class Synchronisation {
  private readonly connection: AccountConnection;
  isOver = false;
  private readonly work = new Set<Promise<unknown>>();
  /** What is being compared, by the kinds of records. */
  private readonly comparing = new Map<string, Promise<unknown>>();
  /** The kinds of which records are being sent, and whether to look again when that is done. */
  private readonly sending = new Map<string, 'once' | 'again'>();
  /** The last record of each kind that was sent by itself, or is to be. */
  private readonly pushes = new Map<string, Promise<void>>();
  private readonly sent = new Map<string, Map<string, AnyModel[]>>();

  constructor(
    connection: AccountConnection,
    /** Hears when the server knew better than this device, whose lists have changed by that. */
    private readonly onNews: () => void,
    private readonly onError: (schema: ModelSchema<AnyModel>, error: unknown) => void,
  ) {
    const pause = async (milliseconds: number) => {
      await connection.pause(milliseconds);
      this.check();
    };
    this.connection = { ...connection, pause };
  }

  get user(): string {
    return this.connection.user;
  }

  /** Ends all work. When it is done, nothing more is written here or sent. */
  async end(): Promise<void> {
    this.isOver = true;
    await Promise.allSettled(this.work);
  }

  private check(): void {
    if (this.isOver) throw new OverError();
  }

  private async answer<T>(asked: Promise<T>): Promise<T> {
    const answer = await asked;
    this.check();
    return answer;
  }

  /** What fails after the end is of no interest any more, whatever it says. */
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
   * Compares all records of a kind, and answers as soon as this device holds what the server has. What the server lacks
   * is sent afterwards. None when this device has just been compared for someone else.
   */
  async synchronise<M extends Model<M>>(schema: ModelSchema<M>): Promise<SyncPlan<M> | undefined> {
    const { collection } = schema;
    const comparing = this.comparing.get(collection);
    if (comparing) {
      await comparing;
      // Perhaps it was saved too late to be seen.
      return (await this.hasUnsent(schema)) ? this.synchronise(schema) : undefined;
    }
    const comparison = this.track(this.compare(schema));
    this.comparing.set(collection, comparison);
    const plan = await comparison.finally(() => this.comparing.delete(collection));
    if (plan.outgoing.length + plan.erase.length > 0) this.startSending(schema, plan);
    return plan;
  }

  /** Thousands of records take their time, and others may come meanwhile. */
  private startSending<M extends Model<M>>(schema: ModelSchema<M>, plan: SyncPlan<M>): void {
    const { collection } = schema;
    if (this.sending.has(collection)) {
      this.sending.set(collection, 'again');
      return;
    }
    this.sending.set(collection, 'once');
    this.track(this.sendAll(schema, plan))
      .catch(error => this.onError(schema, error))
      .finally(() => this.sending.delete(collection));
  }

  private async sendAll<M extends Model<M>>(schema: ModelSchema<M>, first: SyncPlan<M>): Promise<void> {
    const { collection } = schema;
    let plan = first;
    for (let rounds = 0; rounds < ROUNDS; ) {
      const isDone = await this.send(schema, plan);
      if (isDone && this.sending.get(collection) === 'once') return;
      if (!isDone) rounds++;
      this.sending.set(collection, 'once');
      plan = await this.compare(schema);
      if (bringsNews(plan)) this.onNews();
    }
  }

  private async compare<M extends Model<M>>(schema: ModelSchema<M>): Promise<SyncPlan<M>> {
    this.check();
    // Read first: what is saved or deleted while the server answers has then changed since, and stays as it is.
    const local = await LocalStorage.findAll(this.user, schema, true);
    const remote = await this.answer(PocketBaseStorage.findAll(this.connection, schema, local));
    return this.bringHome(schema, local, remote);
  }

  /** Saves a record on this device, and sends it meanwhile. */
  async save<M extends Model<M>>(record: M): Promise<M | undefined> {
    if (record instanceof RemoteSettings) await keepCommonSettings(this.user, record);
    const saved = await LocalStorage.save(this.user, record, false);
    if (saved) this.push(record);
    return saved?.[1];
  }

  /** False when there was nothing to delete. */
  async delete<M extends Model<M>>(record: M): Promise<boolean> {
    if (!(await LocalStorage.setDeleted(this.user, record))) return false;
    this.push(record);
    return true;
  }

  /** The same, and what `synchronise` does, for a device that has no place to store anything. */
  async findAllThere<M extends Model<M>>(schema: ModelSchema<M>): Promise<M[]> {
    const copies = await this.answer(PocketBaseStorage.findAll(this.connection, schema));
    return copies.map(({ record }) => record).filter(record => record !== undefined);
  }

  async saveThere<M extends Model<M>>(record: M): Promise<M | undefined> {
    const over = await this.answer(PocketBaseStorage.find(this.connection, record));
    const merged = record.merge(over?.record);
    if (!merged || merged.hasSameValues(over?.record)) return undefined;
    const writes = [{ record: merged, over }];
    for await (const confirmed of PocketBaseStorage.saveAll(this.connection, record.schema, writes)) {
      if (confirmed.length > 0) return merged;
    }
    throw new Error('The account server did not take over a record');
  }

  async deleteThere<M extends Model<M>>(record: M): Promise<boolean> {
    const over = await this.answer(PocketBaseStorage.find(this.connection, record));
    if (!over) return false;
    for await (const erased of PocketBaseStorage.deleteAll(this.connection, record.schema, [{ over }])) {
      if (erased.length > 0) return true;
    }
    return false;
  }

  /** Deletes what the server has of a kind, and has had since before a time. What is new here stays. */
  async erase<M extends Model<M>>(schema: ModelSchema<M>, before = Number.POSITIVE_INFINITY): Promise<void> {
    for (let rounds = 0; rounds < ROUNDS; rounds++) {
      const remote = await this.answer(PocketBaseStorage.findAll(this.connection, schema));
      const local = await LocalStorage.findAll(this.user, schema, false);
      const isNew = new Set(local.map(([, record]) => record?.synced && record.identity));
      const old = remote.filter(({ identity, version }) => version < before && !isNew.has(identity));
      const erasures = old.map(over => ({ over }));
      let left = erasures.length;
      for await (const erased of PocketBaseStorage.deleteAll(this.connection, schema, erasures)) {
        this.check();
        left -= erased.length;
      }
      if (left === 0) return;
    }
    throw new Error(`The account server still has records of ${schema.collection}`);
  }

  hasUnsent<M extends Model<M>>(schema: ModelSchema<M>): Promise<boolean> {
    return LocalStorage.hasUnsent(this.user, schema);
  }

  /** Takes records into the account that were saved without one. They are sent with the next comparison. */
  async adopt<M extends Model<M>>(schema: ModelSchema<M>, records: readonly M[]): Promise<void> {
    if (schema.isUnchanging) {
      // There is nothing to merge.
      await LocalStorage.saveAll(this.user, schema, [], { add: records }, false);
      return;
    }
    for (const record of records) {
      if (record instanceof RemoteSettings) await adoptSettings(this.user, record);
      else await LocalStorage.save(this.user, record, false);
    }
  }

  /** Sends one record that was saved or deleted, after those before it. */
  private push<M extends Model<M>>(record: M): void {
    const { collection, schema } = record;
    const before = this.pushes.get(collection) ?? Promise.resolve();
    const push = this.track(before.then(() => this.pushNow(record)));
    this.pushes.set(
      collection,
      push.catch(error => this.onError(schema, error)),
    );
  }

  private async pushNow<M extends Model<M>>(record: M): Promise<void> {
    const { schema } = record;
    for (let rounds = 0; rounds < ROUNDS; rounds++) {
      this.check();
      const found = await LocalStorage.find(this.user, schema, record, true);
      if (!found?.[1] || found[1].synced) return;
      const copy = await this.answer(PocketBaseStorage.find(this.connection, record));
      const plan = await this.bringHome(schema, [found], copy ? [copy] : []);
      if (bringsNews(plan)) this.onNews();
      await this.send(schema, plan);
    }
  }

  /** Does what two lists demand of this device. */
  private async bringHome<M extends Model<M>>(
    schema: ModelSchema<M>,
    local: readonly Found<M>[],
    remote: readonly ServerCopy<M>[],
  ): Promise<SyncPlan<M>> {
    const sent = this.sent.get(schema.collection) as Map<string, M[]> | undefined;
    const common = schema.uniqueKeys ? undefined : await findCommon(this.user, schema);
    const plan = planSync(local, remote, { sent, common });
    // An ended sign-in may be answered as if there were no records.
    if (plan.remove.length > 0 && remote.length === 0) await this.confirmSignIn();
    await LocalStorage.saveAll(this.user, schema, local, plan, true);
    return plan;
  }

  private async confirmSignIn(): Promise<void> {
    await this.answer(this.connection.server.send('/api/collections/users/auth-refresh', { method: 'POST' }));
  }

  /** Does what a plan demands of the server. False when the server didn't take everything over. */
  private async send<M extends Model<M>>(
    schema: ModelSchema<M>,
    { outgoing, erase }: SyncPlan<M>,
  ): Promise<boolean> {
    let left = outgoing.length + erase.length;
    if (outgoing.length > 0) {
      const sent = this.sentOf(schema);
      for (const { record, isOwn } of outgoing) {
        if (isOwn) sent.set(record.identity, [...(sent.get(record.identity) ?? []), record]);
      }
      for await (const confirmed of PocketBaseStorage.saveAll(this.connection, schema, outgoing)) {
        this.check();
        left -= confirmed.length;
        const confirm: [RowId, number][] = [];
        const update: [RowId, M][] = [];
        for (const [{ row, record, isOwn }, { version, record: stored }] of confirmed) {
          const earlier = sent.get(record.identity) ?? [];
          sent.set(record.identity, earlier.slice(earlier.indexOf(record) + 1));
          if (isOwn) confirm.push([row, version]);
          else if (stored) update.push([row, stored]);
        }
        await LocalStorage.saveAll(this.user, schema, [], { confirm, update }, true);
        if (update.length > 0) this.onNews();
      }
    }
    if (erase.length > 0) {
      for await (const erased of PocketBaseStorage.deleteAll(this.connection, schema, erase)) {
        this.check();
        left -= erased.length;
        await LocalStorage.saveAll(this.user, schema, [], { remove: erased.map(({ row }) => row) }, true);
      }
    }
    return left === 0;
  }

  private sentOf<M extends Model<M>>({ collection }: ModelSchema<M>): Map<string, M[]> {
    const sent = this.sent.get(collection) ?? new Map<string, AnyModel[]>();
    this.sent.set(collection, sent);
    return sent as Map<string, M[]>;
  }
}
