/**
 * Every record on this device, in one SQLite database: those of the learner without an account, who is the user
 * "local", and a copy of an account's. It knows nothing of accounts: the caller says whose a row is.
 *
 * Before the database is open, operations wait for it. When it can't be opened, they fail; a write first tries again.
 */
import type { Database, SqlValue } from '../../platform/database/database';
import { askBeforeLeaving } from '../../platform/leaving';
import { wasSaved } from '../../platform/storage_persistence';
import type { Model } from '../model/model';
import type { ModelKey } from '../model/model_key';
import type { ModelSchema } from '../model/model_schema';
import type { RemoteSettings } from '../model/remote_settings';
import { tellStorage } from '../storage_notice';
import { type AllRows, readAllRows } from './all_rows';
import { changeCommonCopy, keepCommonCopy, keepConfirmedCopies } from './common_copies';
import { DatabaseAccess } from './database_access';
import { prepareDatabase } from './database_version';
import {
  AS_READ,
  asRead,
  change,
  changeOf,
  confirmation,
  type Found,
  findIn,
  fullRow,
  insertion,
  insertionOf,
  type RowId,
  type RowValues,
  readRow,
  rowIdOf,
  sameRecord,
  UNSENT,
} from './local_rows';
import type { ServerCopy } from './pocketbase_storage';
import { schemas } from './schemas';

/** Columns to sort by, the most important first: true for ascending. */
export type Sort = ReadonlyMap<ModelKey, boolean>;

/** What many rows need to agree with the account server. */
export interface RowChanges<M> {
  /** New to this device. */
  readonly add?: readonly M[];
  readonly update?: readonly (readonly [RowId, M])[];
  readonly remove?: readonly RowId[];
  /** Rows that the account server has saved, with the copies that it has now. */
  readonly confirm?: readonly (readonly [RowId, ServerCopy<M>])[];
}

/** How many rows are written in one transaction. A save that comes meanwhile waits for no more. */
const AT_ONCE = 25;

const DELETED = `SET synced = ${UNSENT}, deleted = 1, updated = updated + 1`;

const access = new DatabaseAccess();

/** The last write of each kind of record, done or not. */
const lastWrites = new Map<string, Promise<unknown>>();

/**
 * Runs a write when the earlier ones of its kind are done: a save first looks for the stored copy, and must find
 * what the one before it wrote.
 */
function write<T>(collection: string, run: (database: Database) => Promise<T>): Promise<T> {
  const before = lastWrites.get(collection) ?? Promise.resolve();
  const result = before.then(() => access.retry()).then(() => access.use(run));
  askBeforeLeaving(result);
  lastWrites.set(
    collection,
    result.catch(() => {}),
  );
  return result;
}

/** Reads what the writes before it leave. */
async function read<T>(collection: string, run: (database: Database) => Promise<T>): Promise<T> {
  await lastWrites.get(collection);
  return access.use(run);
}

/** Runs a statement that returns the row which it wrote, if any. */
async function writeRow(
  database: Database,
  sql: string,
  args: readonly SqlValue[],
): Promise<RowId | undefined> {
  const [row] = await database.query(sql, args);
  return row && rowIdOf(row);
}

/**
 * Writes what `merge` returns for the stored record, unless that has the same values. `merge` gets `undefined` instead of
 * a record that is marked as deleted or can't be read.
 */
function writeMerged<M extends Model<M>>(
  user: string,
  record: M,
  synced: boolean,
  merge: (database: Database, stored: M | undefined) => Promise<M | undefined>,
): Promise<Found<M> | undefined> {
  const { collection, schema } = record;
  return write(collection, async database => {
    for (;;) {
      const [row, found] = (await findIn(database, user, schema, record, true)) ?? [];
      const stored = found?.deleted ? undefined : found;
      const merged = await merge(database, stored);
      if (!merged || merged.hasSameValues(stored)) return undefined;
      const dump = merged.dump(user, !stored, true) as RowValues;
      const values = stored ? dump : fullRow(schema, dump);
      const written = await (row
        ? writeRow(database, change(collection, Object.keys(values)), changeOf(values, synced, row))
        : writeRow(database, insertion(schema), insertionOf(values, synced)));
      if (written) return [written, merged];
      // The synchronisation has changed the row meanwhile: merge again.
    }
  });
}

/** Joins the rows of another database with what is there. */
async function mergeRows(rows: AllRows): Promise<void> {
  const tables = new Map(rows);
  for (const schema of schemas) {
    for (const row of tables.get(schema.collection) ?? []) {
      const [, record] = readRow(schema, row);
      if (record && !record.deleted) await LocalStorage.save(String(row.user), record, record.synced);
    }
  }
}

export const LocalStorage = {
  schemas,

  /** Opens the database, which `open` finds or makes. It gets the rows, too. */
  async init(open: () => Promise<Database>, rows?: AllRows): Promise<void> {
    let isNew = false;
    await access.init(async () => {
      const database = await open();
      try {
        isNew = await prepareDatabase(database, rows);
        if (!rows && database.damaged) tellStorage('damaged');
        else if (!rows && isNew && wasSaved()) tellStorage('gone');
      } catch (error) {
        await database.close().catch(() => {});
        throw error;
      }
      return database;
    });
    if (rows && !isNew) await mergeRows(rows);
  },

  readAll(): Promise<AllRows> {
    return access.use(readAllRows);
  },

  /** Takes everything out of the database and closes it, if this window has it. Until the next `init` everyone waits. */
  async takeAll(): Promise<AllRows | undefined> {
    const { opened } = access;
    await access.release();
    const rows = opened && (await readAllRows(opened).catch(() => undefined));
    await opened?.close().catch(() => {});
    return rows;
  },

  /** Stops using the database until the next `init`, once what has begun is done. Closing it is the opener's part. */
  release(): Promise<void> {
    return access.release();
  },

  /**
   * Merges a record with the stored one. Returns the record as written, or `undefined` if nothing had to change.
   * `synced` is false for a change that the account server doesn't have yet.
   */
  save<M extends Model<M>>(user: string, record: M, synced: boolean): Promise<Found<M> | undefined> {
    return writeMerged(user, record, synced, async (database, stored) => {
      const merged = record.merge(stored);
      const isChange = merged && !merged.hasSameValues(stored);
      if (isChange && !synced) await keepCommonCopy(database, user, record, stored);
      return merged;
    });
  },

  /**
   * Adds the settings that a learner had without an account. Those of the account come first, also if they aren't on
   * this device yet: so the added ones don't count as changed here.
   */
  adoptSettings(user: string, settings: RemoteSettings): Promise<unknown> {
    const addTo = (account: RemoteSettings | undefined) => account?.clone().merge(settings) ?? settings;
    return writeMerged(user, settings, false, async (database, stored) => {
      await changeCommonCopy(database, user, settings, stored, addTo);
      return addTo(stored);
    });
  },

  /**
   * Writes what follows from the rows that `findAll` gave. What has changed since then stays as it is, and a save that
   * comes meanwhile doesn't wait for the end.
   */
  async saveAll<M extends Model<M>>(
    user: string,
    schema: ModelSchema<M>,
    found: readonly Found<M>[],
    { add = [], update = [], remove = [], confirm = [] }: RowChanges<M>,
    synced: boolean,
  ): Promise<void> {
    const { collection } = schema;
    const values = (record: M) => fullRow(schema, record.dump(user, true, true));
    const versionOf = (record: M) => (synced && record.updated) || undefined;
    const writeEach = async <T>(sql: string, items: readonly T[], valuesOf: (item: T) => SqlValue[]) => {
      for (let done = 0; done < items.length; done += AT_ONCE) {
        // The learner's own saves go first.
        await Promise.all(lastWrites.values());
        const lists = items.slice(done, done + AT_ONCE).map(valuesOf);
        await access.use(database => database.runEach(sql, lists));
      }
    };

    // A record that can't be read here gives way to the server's.
    const same = sameRecord(user, add[0]).where;
    for (const [row, record] of found) {
      if (record) continue;
      await writeEach(`DELETE FROM ${collection} WHERE ${AS_READ} AND ${same}`, add, added => [
        ...asRead(row),
        ...sameRecord(user, added).args,
      ]);
    }
    await writeEach(`DELETE FROM ${collection} WHERE ${AS_READ}`, remove, asRead);
    await writeEach(confirmation(collection), confirm, ([row, { version }]) => [...asRead(row), version]);
    await access.use(database => keepConfirmedCopies(database, user, schema, confirm));
    await writeEach(change(collection, Object.keys(fullRow(schema, {}))), update, ([row, record]) =>
      changeOf(values(record), synced, row, versionOf(record)),
    );
    await writeEach(insertion(schema), add, record => insertionOf(values(record), synced, versionOf(record)));
  },

  /** The record with the same identifying values; without one, the user's first of the kind. */
  find<M extends Model<M>>(
    user: string,
    schema: ModelSchema<M>,
    record: M | undefined,
    includeDeleted: boolean,
  ): Promise<Found<M> | undefined> {
    return read(schema.collection, database => findIn(database, user, schema, record, includeDeleted));
  },

  findAll<M extends Model<M>>(
    user: string,
    schema: ModelSchema<M>,
    includeDeleted: boolean,
    sort: Sort = new Map(),
  ): Promise<Found<M>[]> {
    const order = [...sort].map(([key, ascending]) => `${key.name} ${ascending ? 'ASC' : 'DESC'}`);
    const where = `user = ?${includeDeleted ? '' : ' AND deleted = 0'}`;
    const sql = `SELECT * FROM ${schema.collection} WHERE ${where} ORDER BY ${[...order, 'id'].join(', ')}`;
    return read(schema.collection, async database =>
      (await database.query(sql, [user])).map(row => readRow(schema, row)),
    );
  },

  /** Whether the record was there and its row is gone. */
  delete<M extends Model<M>>(user: string, schema: ModelSchema<M>, record: M): Promise<boolean> {
    const { collection } = schema;
    return write(collection, async database => {
      const [row] = (await findIn(database, user, schema, record, false)) ?? [];
      if (!row) return false;
      return (await database.run(`DELETE FROM ${collection} WHERE id = ?`, [row.id])).changes === 1;
    });
  },

  deleteAll<M extends Model<M>>(user: string, { collection }: ModelSchema<M>): Promise<boolean> {
    return write(collection, async database => {
      await database.run(`DELETE FROM ${collection} WHERE user = ?`, [user]);
      return true;
    });
  },

  /** Marks a record as deleted until the account server knows. False when there is none. */
  setDeleted<M extends Model<M>>(user: string, record: M): Promise<boolean> {
    const { collection } = record;
    return write(collection, async database => {
      const { where, args } = sameRecord(user, record);
      const sql = `UPDATE ${collection} ${DELETED} WHERE deleted = 0 AND ${where}`;
      return (await database.run(sql, args)).changes > 0;
    });
  },

  setAllDeleted<M extends Model<M>>(user: string, { collection }: ModelSchema<M>): Promise<boolean> {
    return write(collection, async database => {
      await database.run(`UPDATE ${collection} ${DELETED} WHERE user = ?`, [user]);
      return true;
    });
  },

  /** Whether the account server lacks something of what the user has done. */
  async hasUnsent<M extends Model<M>>(user: string, schema: ModelSchema<M>): Promise<boolean> {
    return (await LocalStorage.countUnsent(user, schema)) > 0;
  },

  countUnsent<M extends Model<M>>(user: string, { collection }: ModelSchema<M>): Promise<number> {
    return read(collection, async database => {
      const sql = `SELECT count(*) AS count FROM ${collection} WHERE user = ? AND synced <> 1`;
      return Number((await database.query(sql, [user]))[0]?.count);
    });
  },

  /** Whether the learner without an account has nothing of this kind, marked rows included. */
  isEmpty<M extends Model<M>>({ collection }: ModelSchema<M>): Promise<boolean> {
    return read(collection, async database => {
      const rows = await database.query(`SELECT 1 FROM ${collection} WHERE user = 'local' LIMIT 1`);
      return rows.length === 0;
    });
  },
};
