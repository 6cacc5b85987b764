/**
 * Stores the last synchronised copy of each record that has unsent changes. A comparison with this copy shows what the
 * learner has changed on this device. The copies are in the same tables as the records, but belong to another user:
 * "anna on the server" instead of "anna".
 */
import type { Database } from '../../platform/database/database';
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { findIn, fullRow, insertArgs, insertSql, type RowId, type RowValues, sameRecord } from './local_rows';
import type { ServerCopy } from './pocketbase_storage';

export const ownerOfSyncedCopies = (user: string) => `${user} on the server`;

/** Saves the last synchronised copy of a record before the learner's change replaces it. */
export async function keepSyncedCopy<M extends Model<M>>(
  database: Database,
  user: string,
  record: M,
  stored: M | undefined,
): Promise<void> {
  // Records that never change need no synchronised copy. Records with unsent changes already have a synchronised copy.
  if (record.schema.isUnchanging || stored?.synced === false) return;
  await replaceSyncedCopy(database, user, record, stored ?? record.before);
}

/** Applies `change` to the last synchronised copy of a record. */
export async function changeSyncedCopy<M extends Model<M>>(
  database: Database,
  user: string,
  record: M,
  stored: M | undefined,
  change: (copy: M | undefined) => M,
): Promise<void> {
  const copy =
    stored?.synced === false
      ? (await findIn(database, ownerOfSyncedCopies(user), record.schema, record, false))?.[1]
      : stored;
  await replaceSyncedCopy(database, user, record, change(copy));
}

/**
 * Stores the server's copies of records that have changed again on this device since they were sent. The next
 * synchronisation compares the records with these copies to find the new changes.
 */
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
    if (record && bases.get(id) === version) await replaceSyncedCopy(database, user, record, record);
  }
}

async function replaceSyncedCopy<M extends Model<M>>(
  database: Database,
  user: string,
  record: M,
  copy: M | undefined,
): Promise<void> {
  const { schema } = record;
  const owner = ownerOfSyncedCopies(user);
  const { where, args } = sameRecord(owner, record);
  await database.run(`DELETE FROM ${schema.collection} WHERE ${where}`, args);
  if (!copy) return;
  const values = fullRow(schema, copy.dump(owner, true, true) as RowValues);
  await database.query(insertSql(schema), insertArgs(values, true));
}
