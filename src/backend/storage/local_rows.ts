/** SQL statements and values for reading and writing the rows of records. */
import type { Database, SqlRow, SqlValue } from '../../platform/database/database';
import type { AnyModel, Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import type { ModelValue, SqlFilter } from '../model/model_value';

/**
 * Identifies a version of a database row. The synchronisation skips rows that have changed since they were read, so
 * that it doesn't overwrite the learner's latest changes.
 */
export interface RowId {
  readonly id: number;
  /**
   * Number that increases whenever the row is changed or deleted. A damaged row can contain a value of another type.
   */
  readonly updated: SqlValue;
}

/** A row and its record, which is `undefined` if it can't be read. */
export type Found<M> = readonly [row: RowId, record: M | undefined];

/** SQL condition for a row that hasn't changed since it was read. `unchangedArgs(row)` returns its arguments. */
export const IS_UNCHANGED = 'id = ? AND updated IS ?';
export const unchangedArgs = ({ id, updated }: RowId): SqlValue[] => [id, updated];

export const rowIdOf = ({ id, updated }: SqlRow): RowId => ({ id: Number(id), updated: updated ?? null });

/**
 * SQL expression for the value of the column `synced` after the learner has changed a row. Values of the column:
 * - 1: the row is equal to the server's copy
 * - 0: the server has no copy of the row
 * - a negative number: the row has unsent changes. The number without its sign is the time of the server's copy.
 */
export const UNSENT_STATE = 'CASE synced WHEN 1 THEN -updated ELSE synced END';

export function readRow<M extends Model<M>>(schema: ModelSchema<M>, row: SqlRow): Found<M> {
  const synced = row.synced === 1;
  const updated = Number(row.updated);
  const state = {
    synced,
    deleted: row.deleted === 1,
    created: Number(row.created),
    updated,
    base: synced ? updated : -Number(row.synced),
  };
  return [rowIdOf(row), schema.load(row, state, true)];
}

/** Returns the condition that selects the row of a record. Without a record, it selects all rows of the user. */
export function sameRecord<M extends Model<M>>(user: string, record: M | undefined): SqlFilter {
  const filter = record?.uniqueSqlFilter;
  return filter
    ? { where: `user = ? AND ${filter.where}`, args: [user, ...filter.args] }
    : { where: 'user = ?', args: [user] };
}

export async function findIn<M extends Model<M>>(
  database: Database,
  user: string,
  schema: ModelSchema<M>,
  record: M | undefined,
  includeDeleted: boolean,
): Promise<Found<M> | undefined> {
  const { where, args } = sameRecord(user, record);
  const sql = `SELECT * FROM ${schema.collection} WHERE ${where}${includeDeleted ? '' : ' AND deleted = 0'} LIMIT 1`;
  const [row] = await database.query(sql, args);
  return row && readRow(schema, row);
}

/** Values of a row by column name. */
export type RowValues = Readonly<Record<string, SqlValue>>;

/** Returns a value for the column `user` and for each column of the schema. Missing values are `null`. */
export function fullRow(
  schema: ModelSchema<AnyModel>,
  dump: Readonly<Record<string, ModelValue>>,
): RowValues {
  return { user: null, ...schema.emptyRow, ...(dump as RowValues) };
}

/** Returns a numbered SQL placeholder for each column: `placeholders(['name', 'theme'], 4)` → name: ?4, theme: ?5. */
const placeholders = (columns: readonly string[], firstNumber: number) =>
  new Map(columns.map((column, index) => [column, `?${firstNumber + index}`]));

/** Returns the SQL that inserts a record, unless the user already has the same record. */
export function insertSql(schema: ModelSchema<AnyModel>): string {
  const { collection, keys, uniqueKeys = [] } = schema;
  const place = placeholders(['user', ...keys.map(({ name }) => name)], 4);
  const same = ['user', ...uniqueKeys.map(({ name }) => name)].map(
    column => `${column} IS ${place.get(column)}`,
  );
  // Uses the time as the id, so that a new row never gets the id of a deleted row.
  return `INSERT INTO ${collection} (id, created, updated, synced, deleted, ${[...place.keys()].join(', ')})
    SELECT max(?1 * 1000, (SELECT ifnull(max(id), 0) + 1 FROM ${collection})), ?1, ifnull(?3, ?1), ?2, 0,
      ${[...place.values()].join(', ')}
    WHERE NOT EXISTS (SELECT 1 FROM ${collection} WHERE ${same.join(' AND ')})
    RETURNING id, updated`;
}

/** Returns the values for the placeholders in `insertSql`. `version` is the version of the server's copy, if any. */
export const insertArgs = (values: RowValues, synced: boolean, version?: number): SqlValue[] => [
  Date.now(),
  Number(synced),
  version ?? null,
  ...Object.values(values),
];

/** Returns the SQL that updates a row, but only if the row hasn't changed since it was read. */
export function updateSql(collection: string, columns: readonly string[]): string {
  const set = Array.from(placeholders(columns, 6), ([column, place]) => `, ${column} = ${place}`);
  return `UPDATE ${collection} SET updated = ifnull(?3, max(?1, updated + 1)), synced = iif(?2, 1, ${UNSENT_STATE}),
      deleted = 0${set.join('')}
    WHERE id = ?4 AND updated IS ?5 RETURNING id, updated`;
}

export const updateArgs = (
  values: RowValues,
  synced: boolean,
  { id, updated }: RowId,
  version?: number,
): SqlValue[] => [Date.now(), Number(synced), version ?? null, id, updated, ...Object.values(values)];

/**
 * Returns the SQL that marks a row as sent. A row that the learner has changed since sending stays unsent. Running the
 * SQL twice has the same effect as running it once.
 */
export function confirmSql(collection: string): string {
  return `UPDATE ${collection} SET synced = iif(updated IS ?2, 1, -?3),
      updated = iif(updated IS ?2, ?3, max(updated, ?3 + 1))
    WHERE id = ?1 AND (updated IS ?2 OR synced <> 1 AND -synced < ?3)`;
}
