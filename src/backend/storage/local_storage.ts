/**
 * Every record on this device, in one SQLite database: those of the learner without an account, who is the user
 * "local", and a copy of an account's. It knows nothing of accounts: the caller says whose a row is.
 */
import type { Database, SqlRow, SqlValue } from '../../platform/database';
import { LOG } from '../../platform/logger';
import type { Model } from '../model/model';
import type { ModelKey } from '../model/model_key';
import type { ModelSchema } from '../model/model_schema';
import type { ModelValue, SqlFilter } from '../model/model_value';
import { prepareDatabase } from './database_version';
import { schemas } from './schemas';
import { type Found, Storage } from './storage';

const STORE = 'LocalStorage';

/** Columns to sort by, the most important first: true for ascending. */
export type Sort = ReadonlyMap<ModelKey, boolean>;

export interface LocalSaveOptions {
  readonly isCreate?: boolean;
  readonly isUpdate?: number | undefined;
}

/** None before `init`, after a failed one, and while another window has the database. */
let database: Database | undefined;

/** The last write of each kind of record, done or not. */
const lastWrites = new Map<string, Promise<unknown>>();

/**
 * Runs a write when the earlier ones of its kind are done: a save first looks for the stored copy, and two that
 * overlapped could each find none and leave two rows.
 */
function write<T>(collection: string, withoutDatabase: T, run: (open: Database) => Promise<T>): Promise<T> {
  if (!database) return Promise.resolve(withoutDatabase);
  const open = database;
  const result = (lastWrites.get(collection) ?? Promise.resolve()).then(() => run(open));
  lastWrites.set(
    collection,
    result.catch(() => {}),
  );
  return result;
}

/** Which rows are this record: that of one user with these identifying values, or the user's only one. */
function sameRecord<M extends Model<M>>(user: string, record: M | undefined): SqlFilter {
  const filter = record?.uniqueSqlFilter;
  return filter
    ? { where: `user = ? AND ${filter.where}`, args: [user, ...filter.args] }
    : { where: 'user = ?', args: [user] };
}

async function findIn<M extends Model<M>>(
  open: Database,
  user: string,
  schema: ModelSchema<M>,
  record: M | undefined,
  includeDeleted: boolean,
): Promise<Found<number, M> | undefined> {
  const { where, args } = sameRecord(user, record);
  const sql = `SELECT * FROM ${schema.collection} WHERE ${where}${includeDeleted ? '' : ' AND deleted = 0'} LIMIT 1`;
  return Storage.find(
    STORE,
    user,
    schema,
    async () => (await open.query(sql, args))[0],
    row => read(schema, row),
  );
}

function read<M extends Model<M>>(schema: ModelSchema<M>, row: SqlRow): Found<number, M> | undefined {
  const state = {
    synced: row.synced === 1,
    deleted: row.deleted === 1,
    created: Number(row.created),
    updated: Number(row.updated),
  };
  const record = schema.load(row, state, true);
  return record && [Number(row.id), record];
}

/** Inserts a row unless the user has this record already. */
async function insert<M extends Model<M>>(
  open: Database,
  user: string,
  record: M,
  row: Record<string, ModelValue>,
): Promise<number | undefined> {
  const same = sameRecord(user, record);
  const places = Object.keys(row).map(() => '?');
  const { changes, lastRowId } = await open.run(
    `INSERT INTO ${record.collection} (${Object.keys(row).join(', ')}) SELECT ${places.join(', ')}
     WHERE NOT EXISTS (SELECT 1 FROM ${record.collection} WHERE ${same.where})`,
    [...(Object.values(row) as SqlValue[]), ...same.args],
  );
  return changes === 1 ? lastRowId : undefined;
}

async function update(
  open: Database,
  collection: string,
  id: number,
  row: Record<string, ModelValue>,
): Promise<boolean> {
  const columns = Object.keys(row).map(column => `${column} = ?`);
  const { changes } = await open.run(`UPDATE ${collection} SET ${columns.join(', ')} WHERE id = ?`, [
    ...(Object.values(row) as SqlValue[]),
    id,
  ]);
  return changes === 1;
}

export const LocalStorage = {
  schemas,

  /** Opens the database, which `open` finds or makes. Until then, every operation finds and does nothing. */
  async init(open: () => Promise<Database>): Promise<void> {
    LOG.fine('LocalStorage.init opening database');
    const opened = await open();
    try {
      await prepareDatabase(opened);
    } catch (error) {
      await opened.close().catch(() => {});
      throw error;
    }
    database = opened;
  },

  /** Stops using the database, once the writes that have begun are done. Closing it is the opener's part. */
  async release(): Promise<void> {
    database = undefined;
    await Promise.all(lastWrites.values());
  },

  save<M extends Model<M>>(
    user: string,
    record: M,
    synced: boolean,
    { isCreate, isUpdate }: LocalSaveOptions = {},
  ): Promise<Found<number, M> | undefined> {
    return write(record.collection, undefined, open => {
      const now = Date.now();
      const state = { updated: now, synced: Number(synced), deleted: 0 };
      return Storage.save({
        store: STORE,
        user,
        record,
        isCreate,
        isUpdate,
        replaceBoolean: true,
        fetchExisting: () => findIn(open, user, record.schema, record, true),
        create: row => insert(open, user, record, { created: now, ...state, ...row }),
        update: async (id, row) =>
          (await update(open, record.collection, id, { ...state, ...row })) ? id : undefined,
      });
    });
  },

  /** The record with the same identifying values; without one, the user's first of the kind. */
  async find<M extends Model<M>>(
    user: string,
    schema: ModelSchema<M>,
    record: M | undefined,
    includeDeleted: boolean,
  ): Promise<Found<number, M> | undefined> {
    return database && findIn(database, user, schema, record, includeDeleted);
  },

  async findAll<M extends Model<M>>(
    user: string,
    schema: ModelSchema<M>,
    includeDeleted: boolean,
    sort: Sort = new Map(),
  ): Promise<Found<number, M>[]> {
    const order = [...sort].map(([key, ascending]) => `${key.name} ${ascending ? 'ASC' : 'DESC'}`);
    const sql = `SELECT * FROM ${schema.collection} WHERE user = ?${includeDeleted ? '' : ' AND deleted = 0'}${
      order.length > 0 ? ` ORDER BY ${order.join(', ')}` : ''
    }`;
    return Storage.findAll(
      STORE,
      user,
      schema,
      async () => (await database?.query(sql, [user])) ?? [],
      row => read(schema, row),
    );
  },

  /** Whether the record was there and its row is gone. */
  delete<M extends Model<M>>(
    user: string,
    schema: ModelSchema<M>,
    record: M,
    modelId?: number,
  ): Promise<boolean> {
    return write(schema.collection, false, open =>
      Storage.delete(
        STORE,
        user,
        () => findIn(open, user, schema, record, false),
        async id => (await open.run(`DELETE FROM ${schema.collection} WHERE id = ?`, [id])).changes === 1,
        modelId,
      ),
    );
  },

  deleteAll<M extends Model<M>>(user: string, { collection }: ModelSchema<M>): Promise<boolean> {
    return write(collection, false, async open => {
      await open.run(`DELETE FROM ${collection} WHERE user = ?`, [user]);
      return true;
    });
  },

  /** Marks a row as deleted until the account server knows. */
  setDeleted<M extends Model<M>>(user: string, record: M, modelId: number): Promise<boolean> {
    const { collection } = record;
    LOG.fine(
      () => `${STORE}.setDeleted user=${user} collection=${collection} modelId=${modelId} model=${record}`,
    );
    return write(collection, false, open => update(open, collection, modelId, { synced: 0, deleted: 1 }));
  },

  setAllDeleted<M extends Model<M>>(user: string, { collection }: ModelSchema<M>): Promise<boolean> {
    return write(collection, false, async open => {
      await open.run(`UPDATE ${collection} SET synced = 0, deleted = 1 WHERE user = ?`, [user]);
      return true;
    });
  },

  /** Notes that the account server holds the same as the row. */
  setSynced(user: string, collection: string, modelId: number): Promise<boolean> {
    LOG.fine(`${STORE}.setSynced user=${user} collection=${collection} modelId=${modelId}`);
    return write(collection, false, open => update(open, collection, modelId, { synced: 1 }));
  },

  /** Whether the learner without an account has nothing of this kind, marked rows included. */
  async isEmpty<M extends Model<M>>({ collection }: ModelSchema<M>): Promise<boolean> {
    const rows = await database?.query(`SELECT 1 FROM ${collection} WHERE user = 'local' LIMIT 1`);
    return !rows?.length;
  },
};
