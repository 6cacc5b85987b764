/**
 * The records on the account server. What is written depends on what the client knows: a copy that someone else has
 * changed meanwhile, or removed, stays as it is.
 */
import type PocketBase from 'pocketbase';
import type { BatchRequestResult, RecordModel } from 'pocketbase';
import { ClientResponseError } from 'pocketbase';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import type { Found } from './local_rows';

const STORE = 'PocketBaseStorage';

export interface ServerCopy<M> {
  readonly id: string;
  /** When it was written, by the server's clock, in milliseconds since the epoch. */
  readonly version: number;
  /** Equal to that of the same record here. */
  readonly identity: string;
  /** None when it can't be read, which doesn't make it a missing one. */
  readonly record: M | undefined;
}

export interface AccountConnection {
  readonly server: PocketBase;
  readonly user: string;
  readonly pause: (milliseconds: number) => Promise<void>;
  /** The time by the server's clock, as far as it is known. */
  readonly now: () => number;
  /** Collections in which the account can't have more records. New ones aren't sent until some are deleted. */
  readonly fullCollections: Set<string>;
}

/** The account has reached the server's limit of records in one collection. */
class AccountFullError extends Error {}

/** Something to write. `over` is the copy that gives way. */
export interface ServerWrite<M> {
  readonly record: M;
  readonly over?: ServerCopy<M> | undefined;
}

/** How many records are listed at a time: as many as the server gives. */
const PAGE = 1000;

/** How many new records a device expects when it looks again. */
const NEWEST = 100;

const MANY = 100;
/** The server allows fewer new records in a time than changes. */
const FEW = 15;
const PAUSE = 6000;
const TRIES = 3;

/** So many records of a chunk that aren't as they were known say that others aren't either. */
const SURPRISES = 3;

export const PocketBaseStorage = {
  /** Returns the copy of a record in a list, which is empty if the server has none. */
  async find<M extends Model<M>>(
    { server, user }: AccountConnection,
    record: M,
  ): Promise<readonly ServerCopy<M>[]> {
    const unique = record.uniquePbFilter;
    const filter = server.filter(['user = {:user}', ...(unique ? [unique.filter] : [])].join(' && '), {
      ...unique?.params,
      user,
    });
    const { items } = await list(server, record.schema, { filter, perPage: 1 });
    return items.map(row => read(record.schema, row));
  },

  /**
   * All of a user's records of a kind. `known` is what this device holds: thousands of records that never change aren't
   * fetched again when the newest ones and the number of all say that the others are as they were.
   */
  async findAll<M extends Model<M>>(
    { server, user }: AccountConnection,
    schema: ModelSchema<M>,
    known: readonly Found<M>[] = [],
  ): Promise<ServerCopy<M>[]> {
    const owner = server.filter('user = {:user}', { user });
    const perPage = schema.isUnchanging && known.length > NEWEST ? NEWEST : PAGE;
    const query = { filter: owner, sort: '-updated', skipTotal: false, perPage };
    const { items, totalItems } = await list(server, schema, query);
    const newest = items.map(row => read(schema, row));
    if (newest.length === totalItems) return newest;
    if (schema.isUnchanging) {
      const identities = new Set(newest.map(({ identity }) => identity));
      // What was never there doesn't count.
      const confirmed = known.flatMap(([, record]) => (record?.base ? record : []));
      const others = confirmed.filter(({ identity }) => !identities.has(identity));
      // Behind one that is known there are no new ones.
      const reachesBack = others.length < confirmed.length;
      const isComplete =
        reachesBack && newest.length + others.length === totalItems && others.every(({ synced }) => synced);
      if (isComplete) return [...newest, ...others.map(asKnown)];
    }

    const all: ServerCopy<M>[] = [];
    for (let last = ''; ; last = all.at(-1)?.id ?? '') {
      // Page by page a record would be missed when one before it is deleted meanwhile.
      const filter = server.filter('user = {:user} && id > {:last}', { user, last });
      const { items } = await list(server, schema, { filter, sort: 'id' });
      all.push(...items.map(row => read(schema, row)));
      if (items.length < PAGE) return all;
    }
  },

  /** Writes records, changes first, and gives what the server then holds, as it confirms it. */
  async *saveAll<M extends Model<M>, W extends ServerWrite<M>>(
    connection: AccountConnection,
    schema: ModelSchema<M>,
    writes: readonly W[],
  ): AsyncGenerator<readonly (readonly [W, ServerCopy<M>])[]> {
    const { user } = connection;
    const [toUpdate, toCreate] = [writes.filter(({ over }) => over), writes.filter(({ over }) => !over)];
    const { collection } = schema;
    LOG.info(
      `${STORE}.saveAll collection=${collection} user=${user} toCreate=${toCreate.length} toUpdate=${toUpdate.length}`,
    );
    // An update would leave what it doesn't name.
    const body = (record: M) => ({ ...schema.emptyRow, ...record.dump(user, true) });
    const confirmed = (results: readonly (readonly [W, BatchRequestResult])[]) =>
      results.map(([write, result]) => [write, read(schema, result.body)] as const);
    const updates = runBatch(connection, toUpdate, MANY, PAUSE, (batch, { record, over }) =>
      batch.collection(collection).update(over?.id ?? '', body(record), ifStill(over)),
    );
    for await (const results of updates) yield confirmed(results);
    if (connection.fullCollections.has(collection)) return;
    const creations = runBatch(connection, toCreate, FEW, PAUSE, (batch, { record }) =>
      batch.collection(collection).create(body(record)),
    );
    try {
      for await (const results of creations) yield confirmed(results);
    } catch (error) {
      if (!(error instanceof AccountFullError)) throw error;
      LOG.warning(
        `${STORE}.saveAll collection=${collection} the account is full, keeping records on this device`,
      );
      connection.fullCollections.add(collection);
    }
  },

  /** Deletes copies, and gives those that the server confirms. */
  async *deleteAll<M extends Model<M>, W extends { readonly over: ServerCopy<M> }>(
    connection: AccountConnection,
    { collection }: ModelSchema<M>,
    erasures: readonly W[],
  ): AsyncGenerator<readonly W[]> {
    LOG.info(
      `${STORE}.deleteAll collection=${collection} user=${connection.user} toDelete=${erasures.length}`,
    );
    const deletions = runBatch(connection, erasures, MANY, 0, (batch, { over }) =>
      batch.collection(collection).delete(over.id, ifStill(over)),
    );
    for await (const results of deletions) {
      connection.fullCollections.delete(collection);
      yield results.map(([erasure]) => erasure);
    }
  },
};

/** The server's copy of a record that hasn't changed since the server confirmed it. */
const asKnown = <M extends Model<M>>(record: M): ServerCopy<M> => ({
  id: '',
  version: record.base,
  identity: record.identity,
  record,
});

/** Makes a write depend on the copy being as it was read; the server's access rules see to it. */
const ifStill = (copy: ServerCopy<unknown> | undefined) => ({
  query: { known: copy && new Date(copy.version).toISOString().replace('T', ' ') },
});

function list<M extends Model<M>>(
  server: PocketBase,
  { collection }: ModelSchema<M>,
  query: { filter: string; sort?: string; perPage?: number; skipTotal?: boolean },
) {
  const { perPage = PAGE, ...others } = query;
  return server.collection(collection).getList(1, perPage, { skipTotal: true, ...others });
}

function read<M extends Model<M>>(schema: ModelSchema<M>, row: RecordModel): ServerCopy<M> {
  // The server has no missing texts, only empty ones.
  const values = Object.fromEntries(
    schema.keys.map(({ name }) => [name, row[name] === '' ? null : row[name]]),
  );
  const [created, updated] = [row.created, row.updated].map(time => Date.parse(time.replace(' ', 'T')));
  const version = updated ?? 0;
  const state = { synced: true, deleted: false, created: created ?? 0, updated: version, base: version };
  return { id: row.id, version, identity: schema.identityOf(values), record: schema.load(values, state) };
}

type Batch = ReturnType<PocketBase['createBatch']>;

async function* runBatch<T>(
  connection: AccountConnection,
  items: readonly T[],
  size: number,
  pause: number,
  add: (batch: Batch, item: T) => void,
): AsyncGenerator<readonly (readonly [T, BatchRequestResult])[]> {
  const chunks = Math.ceil(items.length / size);
  for (let chunk = 0; chunk < chunks; chunk++) {
    if (chunk > 0 && pause > 0) await connection.pause(pause);
    LOG.info(`${STORE}.runBatch chunk ${chunk + 1}/${chunks}`);
    yield await sendChunk(connection, items.slice(chunk * size, (chunk + 1) * size), add);
  }
}

/** All of a batch is written or nothing: what the server refuses is left out, and the rest sent again. */
async function sendChunk<T>(
  { server, pause }: AccountConnection,
  chunk: readonly T[],
  add: (batch: Batch, item: T) => void,
): Promise<readonly (readonly [T, BatchRequestResult])[]> {
  let items = chunk;
  let surprises = 0;
  for (let tries = 1; tries <= TRIES; ) {
    if (items.length === 0 || surprises === SURPRISES) return [];
    const batch = server.createBatch();
    for (const item of items) add(batch, item);
    try {
      const results = await batch.send();
      if (results.length === items.length) {
        return items.map((item, index) => [item, results[index] as BatchRequestResult]);
      }
      tries++;
    } catch (error) {
      const refusals = refusalsIn(error);
      if (refusals.some(({ status }) => status === 429)) {
        LOG.warning(`${STORE}.saveAll rate limited, retry ${tries}/${TRIES}`);
        tries++;
        await pause(PAUSE);
        continue;
      }
      if (refusals.some(({ reasons }) => reasons.includes('account_full'))) throw new AccountFullError();
      const refused = new Set(refusals.filter(({ status }) => status < 500).map(({ index }) => index));
      if (!items.some((_, index) => refused.has(index))) throw error;
      items = items.filter((_, index) => !refused.has(index));
      if (refusals.every(isSurprise)) surprises++;
      else reportRefusal(error);
    }
  }
  const message = `${STORE}.saveAll chunk failed after ${TRIES} retries`;
  LOG.severe(message);
  throw new Error(message);
}

interface Refusal {
  /** Of the refused item in its batch; none when the whole batch is refused. */
  readonly index?: number;
  readonly status: number;
  readonly reasons: string;
}

function refusalsIn(error: unknown): Refusal[] {
  if (!(error instanceof ClientResponseError)) return [];
  if (error.status === 429) return [{ status: 429, reasons: '' }];
  return Object.entries(error.response.data?.requests ?? {}).map(([index, refusal]) => {
    const { response } = refusal as { response?: { status?: number; data?: unknown } };
    return { index: Number(index), status: response?.status ?? 0, reasons: JSON.stringify(response?.data) };
  });
}

/** Whether an item was refused because the server's records aren't as they were known. The next list mends that. */
function isSurprise({ status, reasons }: Refusal): boolean {
  const isGone = status === 404;
  const isThere = reasons.includes('validation_not_unique');
  if (isGone) LOG.warning(`${STORE}.runBatch some records not found (changed or deleted), leaving them`);
  if (isThere)
    LOG.warning(`${STORE}.runBatch some records already exist (validation_not_unique), leaving them`);
  return isGone || isThere;
}

function reportRefusal(error: unknown): void {
  const message = `${STORE}.runBatch a record was refused`;
  LOG.severe(message, error);
  reportError(error, message);
}
