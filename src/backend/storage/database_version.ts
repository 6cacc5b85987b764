/** Brings the records' database to the version that this app works with. */
import type { Database } from '../../platform/database/database';
import { NewerDatabaseError } from '../../platform/database/database_errors';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { DailyActivity } from '../model/daily_activity';
import type { AnyModel } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { RemoteSettings } from '../model/remote_settings';
import { syncedSettings } from '../model/synced_settings';
import { salvage } from './salvage';
import { schemas } from './schemas';

export const DATABASE_VERSION = 9;

const settings = RemoteSettings.modelSchema;

/** What each version changed. Rows from before an added column read as its default. */
export const upgrades: ReadonlyMap<number, string> = new Map([
  [2, settings.addSqlColumn(syncedSettings.guitarSynthType.key)],
  [3, settings.removeSqlColumn('quiz_confirmation')],
  [4, settings.addSqlColumn(syncedSettings.consentCrashReport.key)],
  [5, settings.addSqlColumn(syncedSettings.diagramLefty.key)],
  [6, settings.addSqlColumn(syncedSettings.tutorialDone.key)],
  [7, settings.addSqlColumn(syncedSettings.actionMode.key)],
  [8, settings.addSqlColumn(syncedSettings.setupDone.key)],
  [9, DailyActivity.modelSchema.sqlTableString],
]);

/** The version of a new database that still lacks the rows of the damaged one before it. */
const UNFILLED = -1;

/** Returns whether the database is a new one. */
export async function prepareDatabase(database: Database): Promise<boolean> {
  const version = Number((await database.query('PRAGMA user_version'))[0]?.user_version);
  if (version > DATABASE_VERSION) {
    throw new NewerDatabaseError(`Database version ${version} is newer than ${DATABASE_VERSION}`);
  }
  await startWriteAheadLog(database);
  const isNew = version !== DATABASE_VERSION && (await upgrade(database, version));
  await database.run(schemas.map(indexOf).join('; '));
  return isNew;
}

/** Finds one record among thousands. The last of the identifying columns tells them apart best. */
function indexOf({ collection, uniqueKeys = [] }: ModelSchema<AnyModel>): string {
  const columns = ['user', ...uniqueKeys.slice(-1).map(({ name }) => name)];
  return `CREATE INDEX IF NOT EXISTS ${collection}_identity ON ${collection} (${columns.join(', ')})`;
}

/** Returns whether the database is a new one. */
async function upgrade(database: Database, version: number): Promise<boolean> {
  const { damaged } = database;
  if (version !== UNFILLED) await upgradeAtOnce(database, version, damaged ? UNFILLED : DATABASE_VERSION);
  if (damaged) await salvage(database, damaged);
  if (damaged || version === UNFILLED) await setVersion(database, DATABASE_VERSION);
  return version === 0;
}

const setVersion = (database: Database, version: number) => database.run(`PRAGMA user_version = ${version}`);

async function upgradeAtOnce(database: Database, from: number, to: number): Promise<void> {
  await database.run('BEGIN IMMEDIATE');
  try {
    if (from === 0) await createTables(database);
    else await upgradeFrom(from, database);
    await setVersion(database, to);
    await database.run('COMMIT');
  } catch (error) {
    await database.run('ROLLBACK').catch(() => {});
    throw error;
  }
}

async function startWriteAheadLog(database: Database): Promise<void> {
  try {
    await database.query('PRAGMA journal_mode=WAL');
  } catch (error) {
    LOG.warning(`LocalStorage.init failed to set WAL mode: ${error}`);
    reportError(error, 'LocalStorage.init failed to set WAL mode');
  }
}

async function createTables(database: Database): Promise<void> {
  for (const schema of schemas) await database.run(schema.sqlTableString);
}

async function upgradeFrom(old: number, database: Database): Promise<void> {
  LOG.info(`Old database version ${old}, upgrading to version ${DATABASE_VERSION}`);
  for (const [version, statement] of upgrades) {
    if (version <= old) continue;
    LOG.info(`Running database upgrade: ${statement}`);
    await database.run(statement);
    LOG.info(`Database version ${version} upgrade success`);
  }
}
