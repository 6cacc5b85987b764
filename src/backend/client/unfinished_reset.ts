/** Stores which kinds of records still have to be deleted from the account server after a reset. */
import { readObject } from '../../utils/json';
import { LocalSettings } from '../settings/local_settings';

interface UnfinishedReset {
  readonly user: string;
  /** Time at which the learner reset the account. Records that were changed later aren't deleted. */
  readonly time: number;
  /**
   * True if `time` is from this device's clock, which may be wrong. The app uses this clock until it reaches the server
   * for the first time after its start.
   */
  readonly isDeviceTime?: boolean;
  readonly collections: readonly string[];
}

const setting = LocalSettings.accountUnfinishedReset;

/** Returns the account resets that the server hasn't completed yet, for all learners who use this device. */
function stored(): readonly UnfinishedReset[] {
  try {
    // Earlier versions of the app stored only one account reset, not a list.
    return [JSON.parse(setting.value)].flat().map(reset => readObject(reset) as unknown as UnfinishedReset);
  } catch {
    return [];
  }
}

const resetOf = (user: string) => stored().find(reset => reset.user === user);

export const unfinishedReset = {
  remember(reset: UnfinishedReset): void {
    const resets = stored().filter(({ user }) => user !== reset.user);
    if (reset.collections.length > 0) resets.push(reset);
    setting.change(resets.length > 0 ? JSON.stringify(resets) : '');
  },

  isOf: (user: string): boolean => resetOf(user) !== undefined,

  /** Returns the account reset if records of `collection` still have to be deleted from the server. */
  find(user: string, collection: string): UnfinishedReset | undefined {
    const reset = resetOf(user);
    return reset?.collections.includes(collection) ? reset : undefined;
  },

  finish(user: string, collection: string): void {
    const reset = resetOf(user);
    if (reset)
      this.remember({ ...reset, collections: reset.collections.filter(other => other !== collection) });
  },
};
