/** The statements that write the rows of records, and what they and the reading of rows have in common. */
import type { Database, SqlRow, SqlValue } from '../../platform/database/database';
import type { AnyModel, Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import type { ModelValue, SqlFilter } from '../model/model_value';

/**
 * Names a row as it was when it was read or written. What is to be done to it in the background isn't done when it has
 * changed since.
 */
export interface RowId {
  readonly id: number;
  /** Grows with every change of the values, and with a deletion. As it stands in the row, should that be damaged. */
  readonly updated: SqlValue;
}

/** A record beside the identifier of its row; an identifier alone when the record can't be read. */
export type Found<M> = readonly [row: RowId, record: M | undefined];

/** Selects a row by `asRead(row)`. */
export const AS_READ = 'id = ? AND updated IS ?';
export const asRead = ({ id, updated }: RowId): SqlValue[] => [id, updated];

export const rowIdOf = ({ id, updated }: SqlRow): RowId => ({ id: Number(id), updated: updated ?? null });

/**
 * What stands in the column `synced` once the row has changed. 1 says that the account server holds the same; else it
 * is the negative `updated` of the server's copy that the row was made from, or 0 if there was none.
 */
export const UNSENT = 'CASE synced WHEN 1 THEN -updated ELSE synced END';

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

/** Which rows are this record: that of one user with these identifying values, or the user's only one. */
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

/** Values by their columns. */
export type RowValues = Readonly<Record<string, SqlValue>>;

/** What stands in the columns of a record, beginning with the user, also where it says nothing. */
export function fullRow(
  schema: ModelSchema<AnyModel>,
  dump: Readonly<Record<string, ModelValue>>,
): RowValues {
  return { user: null, ...schema.emptyRow, ...(dump as RowValues) };
}

/** The places of values in a statement, after those that it has for itself. */
const places = (columns: readonly string[], own: number) =>
  new Map(columns.map((column, index) => [column, `?${index + own + 1}`]));

/**
 * Adds a record unless the user has it already. Ids follow the clock, so that none is used again: what was still to be
 * done to a row that is gone would hit another.
 */
export function insertion(schema: ModelSchema<AnyModel>): string {
  const { collection, keys, uniqueKeys = [] } = schema;
  const place = places(['user', ...keys.map(({ name }) => name)], 3);
  const same = ['user', ...uniqueKeys.map(({ name }) => name)].map(
    column => `${column} IS ${place.get(column)}`,
  );
  return `INSERT INTO ${collection} (id, created, updated, synced, deleted, ${[...place.keys()].join(', ')})
    SELECT max(?1 * 1000, (SELECT ifnull(max(id), 0) + 1 FROM ${collection})), ?1, ifnull(?3, ?1), ?2, 0,
      ${[...place.values()].join(', ')}
    WHERE NOT EXISTS (SELECT 1 FROM ${collection} WHERE ${same.join(' AND ')})
    RETURNING id, updated`;
}

/** `version` is the `updated` of the account server's copy that the values come from. */
export const insertionOf = (values: RowValues, synced: boolean, version?: number): SqlValue[] => [
  Date.now(),
  Number(synced),
  version ?? null,
  ...Object.values(values),
];

/** Writes values over a row that is still as it was read. */
export function change(collection: string, columns: readonly string[]): string {
  const set = Array.from(places(columns, 5), ([column, place]) => `, ${column} = ${place}`);
  return `UPDATE ${collection} SET updated = ifnull(?3, max(?1, updated + 1)), synced = iif(?2, 1, ${UNSENT}),
      deleted = 0${set.join('')}
    WHERE id = ?4 AND updated IS ?5 RETURNING id, updated`;
}

export const changeOf = (
  values: RowValues,
  synced: boolean,
  { id, updated }: RowId,
  version?: number,
): SqlValue[] => [Date.now(), Number(synced), version ?? null, id, updated, ...Object.values(values)];

/**
 * Notes that the account server has taken over a row as it was read. One that has changed since is then made from that
 * copy, and newer. One that already knows of that copy, or of a later one, stays as it is: two answers can confirm the
 * same thing.
 */
export function confirmation(collection: string): string {
  return `UPDATE ${collection} SET synced = iif(updated IS ?2, 1, -?3),
      updated = iif(updated IS ?2, ?3, max(updated, ?3 + 1))
    WHERE id = ?1 AND (updated IS ?2 OR synced <> 1 AND -synced < ?3)`;
}
