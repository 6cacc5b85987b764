/** Remembers which kinds of records resets couldn't remove from the account server, also over a restart. */
import { readObject } from '../../utils/json';
import { LocalSettings } from '../settings/local_settings';

interface UnfinishedReset {
  readonly user: string;
  /** When it was asked for, by the server's clock: what came there later stays. */
  readonly time: number;
  readonly collections: readonly string[];
}

const setting = LocalSettings.accountUnfinishedReset;

/** One for each learner on this device who has begun anew; earlier versions stored a single one. */
function stored(): readonly UnfinishedReset[] {
  try {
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
    setting.value = resets.length > 0 ? JSON.stringify(resets) : '';
  },

  isOf: (user: string): boolean => resetOf(user) !== undefined,

  /** None when nothing of this kind is left to be removed. */
  timeOf(user: string, collection: string): number | undefined {
    const reset = resetOf(user);
    return reset?.collections.includes(collection) ? reset.time : undefined;
  },

  finish(user: string, collection: string): void {
    const reset = resetOf(user);
    if (reset)
      this.remember({ ...reset, collections: reset.collections.filter(other => other !== collection) });
  },
};
