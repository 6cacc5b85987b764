/** Brings the records' database to the version that this app works with. */
import type { Database } from '../../platform/database';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { DailyActivity } from '../model/daily_activity';
import { RemoteSettings } from '../model/remote_settings';
import { syncedSettings } from '../model/synced_settings';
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

/** The database was written by a newer version of the app, whose records this one could damage. */
export class NewerDatabaseError extends Error {
  override readonly name = 'NewerDatabaseError';
}

export async function prepareDatabase(database: Database): Promise<void> {
  const version = Number((await database.query('PRAGMA user_version'))[0]?.user_version);
  if (version > DATABASE_VERSION) {
    throw new NewerDatabaseError(`Database version ${version} is newer than ${DATABASE_VERSION}`);
  }
  await startWriteAheadLog(database);
  if (version === DATABASE_VERSION) return;

  await database.run('BEGIN IMMEDIATE');
  try {
    if (version === 0) await createTables(database);
    else await upgradeFrom(version, database);
    await database.run(`PRAGMA user_version = ${DATABASE_VERSION}`);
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
  LOG.fine('LocalStorage.init database created, generating tables');
  for (const schema of schemas) {
    LOG.fine(`LocalStorage.init creating table ${schema.collection}`);
    await database.run(schema.sqlTableString);
  }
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
