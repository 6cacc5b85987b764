/** Creates or upgrades the tables of the database. */
import type { Database } from '../../platform/database/database';
import { NewerDatabaseError } from '../../platform/database/database_errors';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { groupBy } from '../../utils/group_by';
import type { AnyModel } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { RemoteSettings } from '../model/remote_settings';
import { type AllRows, writeAllRows } from './all_rows';
import { salvage } from './salvage';
import { schemas } from './schemas';

export const DATABASE_VERSION = 9;

/**
 * SQL that upgrades a database to each version. Missing tables and columns need no entry and no new version: they are
 * added at every start.
 */
const steps: ReadonlyMap<number, string> = new Map([
  [3, RemoteSettings.modelSchema.removeSqlColumn('quiz_confirmation')],
]);

/** Version number of a new database until the old rows have been copied into it. */
const UNFILLED = -1;

/** Creates or upgrades the tables. If the database is new, also copies `rows` into it, and returns true. */
export async function prepareDatabase(database: Database, rows?: AllRows): Promise<boolean> {
  const version = Number((await database.query('PRAGMA user_version'))[0]?.user_version);
  if (version > DATABASE_VERSION) {
    throw new NewerDatabaseError(`Database version ${version} is newer than ${DATABASE_VERSION}`);
  }
  await startWriteAheadLog(database);
  const isNew = version === 0;
  const isUnfilled = version === UNFILLED || (isNew && (rows ?? database.damaged) !== undefined);
  await upgrade(database, version, isUnfilled ? UNFILLED : DATABASE_VERSION);
  if (isUnfilled) {
    if (rows) await writeAllRows(database, rows);
    else if (database.damaged) await salvage(database, database.damaged);
    await database.run(setVersion(DATABASE_VERSION));
  }
  await database.run(schemas.map(indexOf).join('; '));
  return isNew;
}

const setVersion = (version: number) => `PRAGMA user_version = ${version}`;

/** Returns the SQL for an index that helps SQLite to find single records quickly. */
function indexOf({ collection, uniqueKeys = [] }: ModelSchema<AnyModel>): string {
  // The index only needs the user and the last of the columns that identify a record, because few records have the same
  // values in both.
  const columns = ['user', ...uniqueKeys.slice(-1).map(({ name }) => name)];
  return `CREATE INDEX IF NOT EXISTS ${collection}_identity ON ${collection} (${columns.join(', ')})`;
}

/** Upgrades the database in one transaction. */
async function upgrade(database: Database, from: number, to: number): Promise<void> {
  const changes = await missingParts(database);
  if (from > 0) for (const [version, step] of steps) if (version > from) changes.push(step);
  if (from !== to) changes.push(setVersion(to));
  if (changes.length === 0) return;
  LOG.info(`Old database version ${from}, upgrading to version ${to}: ${changes.join('; ')}`);
  await database.run('BEGIN IMMEDIATE');
  try {
    for (const change of changes) await database.run(change);
    await database.run('COMMIT');
  } catch (error) {
    await database.run('ROLLBACK').catch(() => {});
    throw error;
  }
}

/** Returns the SQL that adds missing tables and columns. Existing rows get the default value of a new column. */
async function missingParts(database: Database): Promise<string[]> {
  const columns = await database.query(
    `SELECT tables.name AS "table", columns.name AS "column"
     FROM sqlite_schema AS tables JOIN pragma_table_info(tables.name) AS columns WHERE tables.type = 'table'`,
  );
  const tables = groupBy(columns, ({ table }) => table);
  return schemas.flatMap(schema => {
    const there = tables.get(schema.collection)?.map(({ column }) => column);
    if (!there) return schema.sqlTableString;
    return schema.keys.filter(({ name }) => !there.includes(name)).map(key => schema.addSqlColumn(key));
  });
}

async function startWriteAheadLog(database: Database): Promise<void> {
  try {
    await database.query('PRAGMA journal_mode=WAL');
  } catch (error) {
    LOG.warning(`LocalStorage.init failed to set WAL mode: ${error}`);
    reportError(error, 'LocalStorage.init failed to set WAL mode');
  }
}
