import { NoDatabaseError } from '../../platform/database/database_errors';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { Enumeration, enumerate } from '../../utils/enumeration';
import { BackendType } from '../backend_type';
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { RemoteSettings } from '../model/remote_settings';
import { forgetLastLearner } from '../model/synced_settings';
import { LocalSettings } from '../settings/local_settings';
import { askToKeepStorage } from '../storage/keep_storage';
import { LocalStorage } from '../storage/local_storage';
import { showNotRead, showNotSaved, showPartlyRead } from '../storage_notice';
import { BackendClient, type FindAllOptions } from './backend_client';

const USER = 'local';

/** Type of data that the learner has saved without an account: nothing, only settings, or also progress. */
export class LocalDataStatus extends Enumeration {
  static readonly noData = new LocalDataStatus();
  static readonly onlySettings = new LocalDataStatus();
  static readonly hasData = new LocalDataStatus();
  static readonly values = enumerate('LocalDataStatus', LocalDataStatus);
}

/** Client for a learner without an account. All records stay on this device. */
export class LocalClient implements BackendClient {
  static readonly instance = new LocalClient();

  find<M extends Model<M>>(schema: ModelSchema<M>): Promise<M | undefined> {
    return guard('find', schema, 'error while searching model', undefined, async () => {
      const found = await LocalStorage.find(USER, schema, undefined, false);
      return found?.[1];
    });
  }

  findAll<M extends Model<M>>(
    schema: ModelSchema<M>,
    { sort }: FindAllOptions = {},
  ): Promise<M[] | undefined> {
    return guard('findAll', schema, 'error while searching all', undefined, async () => {
      const found = await LocalStorage.findAll(USER, schema, false, sort);
      const records = found.map(([, record]) => record).filter(record => record !== undefined);
      if (records.length < found.length) showPartlyRead();
      return records;
    });
  }

  save<M extends Model<M>>(record: M): Promise<M | undefined> {
    return guard('save', record.schema, 'error while saving model', undefined, async () => {
      const saved = await LocalStorage.save(USER, record, true);
      if (saved && !(record instanceof RemoteSettings)) void askToKeepStorage();
      return saved?.[1];
    });
  }

  delete<M extends Model<M>>(record: M): Promise<boolean> {
    return guard('delete', record.schema, 'error while deleting model', false, () =>
      LocalStorage.delete(USER, record.schema, record),
    );
  }

  deleteAll<M extends Model<M>>(schema: ModelSchema<M>): Promise<boolean> {
    return guard('deleteAll', schema, 'error while deleting all', false, () =>
      LocalStorage.deleteAll(USER, schema),
    );
  }

  /**
   * Returns true if there are no records of this kind to move into an account. Returns false after an error, so that
   * the app still offers to move them.
   */
  isEmpty<M extends Model<M>>(schema: ModelSchema<M>): Promise<boolean> {
    return guard('isEmpty', schema, 'error while checking if empty', false, async () => {
      try {
        return await LocalStorage.isEmpty(schema);
      } catch (error) {
        // Without a database, as in some private windows, the storage counts as empty.
        if (error instanceof NoDatabaseError) return true;
        throw error;
      }
    });
  }

  async dataStatus(): Promise<LocalDataStatus> {
    let status = LocalDataStatus.noData;
    for (const schema of LocalStorage.schemas) {
      if (await this.isEmpty(schema)) continue;
      if (schema !== RemoteSettings.modelSchema) return LocalDataStatus.hasData;
      status = LocalDataStatus.onlySettings;
    }
    return status;
  }

  login(): void {
    forgetLastLearner();
    this.autoRefresh();
  }

  autoRefresh(): void {
    BackendClient.instance.value = this;
    LocalSettings.backend.change(BackendType.local);
  }

  logout(): void {
    BackendClient.instance.value = undefined;
    LocalSettings.backend.change(BackendType.unset);
    LocalSettings.logoutReset();
  }

  getEmail(): undefined {
    return undefined;
  }

  getEmailOrApple(): undefined {
    return undefined;
  }

  async resetAccount(): Promise<boolean> {
    let isDone = true;
    for (const schema of LocalStorage.schemas) isDone = (await this.deleteAll(schema)) && isDone;
    return isDone;
  }

  async deleteAccount(): Promise<void> {
    await this.resetAccount();
    this.logout();
  }
}

type Operation = 'find' | 'findAll' | 'save' | 'delete' | 'deleteAll' | 'isEmpty';

/**
 * Runs an operation and returns its result. After an error, reports the error, informs the learner and returns
 * `neutral`.
 */
async function guard<T>(
  operation: Operation,
  { collection }: { readonly collection: string },
  failure: string,
  neutral: T,
  run: () => Promise<T>,
): Promise<T> {
  try {
    return await run();
  } catch (error) {
    const message = `LocalClient.${operation} collection=${collection} ${failure}`;
    LOG.severe(message, error);
    reportError(error, message);
    if (operation === 'save' || operation.startsWith('delete')) showNotSaved(error);
    else showNotRead(error);
    return neutral;
  }
}
