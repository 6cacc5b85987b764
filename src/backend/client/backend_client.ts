import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import type { Sort } from '../storage/local_storage';
import { RefreshableNotifier } from './refreshable_notifier';

export interface FindOptions {
  /** True to read only the records on this device, without a request to the account server. */
  readonly cached?: boolean;
}

export interface FindAllOptions extends FindOptions {
  readonly sort?: Sort | undefined;
}

export interface LogoutOptions {
  readonly isDelete?: boolean;
  readonly isReset?: boolean;
}

/**
 * Reads and writes the learner's records. Errors of the device or the network are logged and reported, but not thrown.
 * Methods then return `undefined` or false.
 */
export interface BackendClient {
  /** Returns the learner's only record of a kind, such as the settings. */
  find<M extends Model<M>>(schema: ModelSchema<M>, options?: FindOptions): Promise<M | undefined>;
  /** Returns all records of a kind, or `undefined` if they can't be read. */
  findAll<M extends Model<M>>(schema: ModelSchema<M>, options?: FindAllOptions): Promise<M[] | undefined>;
  /** Saves a record and returns the stored record, or `undefined` if nothing had to change. */
  save<M extends Model<M>>(record: M): Promise<M | undefined>;
  delete<M extends Model<M>>(record: M): Promise<boolean>;
  logout(options?: LogoutOptions): void;
  /** Returns the email address of the account. */
  getEmail(): string | undefined;
  /** Returns the email address for display. An address that Apple has created is shown as "Apple (k3x9)". */
  getEmailOrApple(): string | undefined;
  /**
   * Deletes all records, and keeps the learner signed in. Returns false if the server couldn't delete all of them yet.
   * They are then deleted automatically as soon as the server can be reached.
   */
  resetAccount(): Promise<boolean>;
  /** Deletes all records and the account itself. */
  deleteAccount(): Promise<void>;
}

export const BackendClient = {
  /** The current client. `undefined` while nobody is signed in, and at the start until the sign-in is restored. */
  instance: new RefreshableNotifier<BackendClient | undefined>(undefined),
};
