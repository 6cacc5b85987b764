/**
 * Stores the last synchronised copy of each record that has unsent changes. A comparison with this copy shows what the
 * learner has changed on this device. The copies are in the same tables as the records, but belong to another user:
 * "anna on the server" instead of "anna".
 */
import type { Database } from '../../platform/database/database';
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import {
  findIn,
  fullRow,
  insertArgs,
  insertSql,
  type RowId,
  type RowValues,
  readRow,
  sameRecord,
} from './local_rows';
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
  const copy = stored ?? record.before;
  await replaceSyncedCopies(database, user, [record], copy ? [copy] : []);
}

/**
 * Called before an account reset deletes all records. Keeps their last synchronised copies, with a mark that the
 * records were deleted. A comparison with these copies shows what other devices have changed since then.
 */
export async function keepDeletedCopies<M extends Model<M>>(
  database: Database,
  user: string,
  schema: ModelSchema<M>,
): Promise<void> {
  const { collection, isUnchanging } = schema;
  if (isUnchanging) return;
  const rows = await database.query(`SELECT * FROM ${collection} WHERE user = ? AND synced = 1`, [user]);
  const records = rows.flatMap(row => readRow(schema, row)[1] ?? []);
  await replaceSyncedCopies(database, user, records);
  await database.run(`UPDATE ${collection} SET deleted = 1 WHERE user = ?`, [ownerOfSyncedCopies(user)]);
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
  await replaceSyncedCopies(database, user, [record], [change(copy)]);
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
  const copies = confirmed.flatMap(([{ id }, { version, record }]) =>
    record && bases.get(id) === version ? record : [],
  );
  await replaceSyncedCopies(database, user, copies);
}

/** Replaces the synchronised copies of `records` with `copies`. */
async function replaceSyncedCopies<M extends Model<M>>(
  database: Database,
  user: string,
  records: readonly M[],
  copies = records,
): Promise<void> {
  const [first] = records;
  if (!first) return;
  const { schema } = first;
  const owner = ownerOfSyncedCopies(user);
  const { where } = sameRecord(owner, first);
  await database.runEach(
    `DELETE FROM ${schema.collection} WHERE ${where}`,
    records.map(record => sameRecord(owner, record).args),
  );
  const rows = copies.map(copy => fullRow(schema, copy.dump(owner, true, true) as RowValues));
  await database.runEach(
    insertSql(schema),
    rows.map(values => insertArgs(values, true)),
  );
}
