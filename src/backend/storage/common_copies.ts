/**
 * Copies of records as the account server last had them. A row gets one before its first unsent change. So the learner's
 * changes can be told from what both sides had in common, even if another device has reset the account since.
 *
 * The copies are rows of the same tables. Their user is "anna on the server" if the record belongs to "anna".
 */
import type { Database } from '../../platform/database/database';
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import {
  findIn,
  fullRow,
  insertion,
  insertionOf,
  type RowId,
  type RowValues,
  sameRecord,
} from './local_rows';
import type { ServerCopy } from './pocketbase_storage';

export const ownerOfCommon = (user: string) => `${user} on the server`;

/** Call this before an unsent change. `stored` is the row that changes, if there is one. */
export async function keepCommonCopy<M extends Model<M>>(
  database: Database,
  user: string,
  record: M,
  stored: M | undefined,
): Promise<void> {
  // Records that never change have no earlier copy, and the first unsent change has already kept one.
  if (record.schema.isUnchanging || stored?.synced === false) return;
  await replaceCommonCopy(database, user, record, stored ?? record.before);
}

/** Changes the copy that a row has, or gets with its first unsent change. */
export async function changeCommonCopy<M extends Model<M>>(
  database: Database,
  user: string,
  record: M,
  stored: M | undefined,
  change: (copy: M | undefined) => M,
): Promise<void> {
  const copy =
    stored?.synced === false
      ? (await findIn(database, ownerOfCommon(user), record.schema, record, false))?.[1]
      : stored;
  await replaceCommonCopy(database, user, record, change(copy));
}

/** Updates the copies of rows that were changed again while the account server saved them. */
export async function keepConfirmedCopies<M extends Model<M>>(
  database: Database,
  user: string,
  { collection, isUnchanging }: ModelSchema<M>,
  confirmed: readonly (readonly [RowId, ServerCopy<M>])[],
): Promise<void> {
  if (isUnchanging || confirmed.length === 0) return;
  const rows = await database.query(`SELECT id, synced FROM ${collection} WHERE user = ? AND synced < 0`, [
    user,
  ]);
  const bases = new Map(rows.map(({ id, synced }) => [id, -Number(synced)]));
  for (const [{ id }, { version, record }] of confirmed) {
    if (record && bases.get(id) === version) await replaceCommonCopy(database, user, record, record);
  }
}

async function replaceCommonCopy<M extends Model<M>>(
  database: Database,
  user: string,
  record: M,
  copy: M | undefined,
): Promise<void> {
  const { schema } = record;
  const owner = ownerOfCommon(user);
  const { where, args } = sameRecord(owner, record);
  await database.run(`DELETE FROM ${schema.collection} WHERE ${where}`, args);
  if (!copy) return;
  const values = fullRow(schema, copy.dump(owner, true, true) as RowValues);
  await database.query(insertion(schema), insertionOf(values, true));
}
