import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import type { Sort } from '../storage/local_storage';
import { RefreshableNotifier } from './refreshable_notifier';

export interface FindOptions {
  /** Asks for what this device holds, without a look at the account server. */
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
 * Where the learner's records are read and written. Pages never see a failure of the device or the network: it
 * is logged and reported, and the answer is that nothing was found or done.
 */
export interface BackendClient {
  /** The one record of a kind of which a learner has one. */
  find<M extends Model<M>>(schema: ModelSchema<M>, options?: FindOptions): Promise<M | undefined>;
  /** None when it can't be told, which isn't the same as a list without records. */
  findAll<M extends Model<M>>(schema: ModelSchema<M>, options?: FindAllOptions): Promise<M[] | undefined>;
  /** The record as stored; none also when nothing had to change. */
  save<M extends Model<M>>(record: M): Promise<M | undefined>;
  delete<M extends Model<M>>(record: M): Promise<boolean>;
  logout(options?: LogoutOptions): void;
  /** The account's address. */
  getEmail(): string | undefined;
  /** The same to show: some accounts have an unreadable one. */
  getEmailOrApple(): string | undefined;
  /**
   * Removes all records and keeps the sign-in. False when some are still to be removed, which then happens by itself as
   * soon as it can.
   */
  resetAccount(): Promise<boolean>;
  /** Removes the records and ends the account. */
  deleteAccount(): Promise<void>;
}

export const BackendClient = {
  /** The client in use: none until the chosen one has restored its sign-in in this run. */
  instance: new RefreshableNotifier<BackendClient | undefined>(undefined),
};
