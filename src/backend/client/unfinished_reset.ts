/** Remembers which kinds of records a reset couldn't remove from the account server, also over a restart. */
import { readObject } from '../../utils/json';
import { LocalSettings } from '../settings/local_settings';

interface UnfinishedReset {
  readonly user: string;
  /** When it was asked for, by the server's clock: what came there later stays. */
  readonly time: number;
  readonly collections: readonly string[];
}

const setting = LocalSettings.accountUnfinishedReset;

function stored(): UnfinishedReset | undefined {
  try {
    return readObject(JSON.parse(setting.value)) as unknown as UnfinishedReset;
  } catch {
    return undefined;
  }
}

export const unfinishedReset = {
  remember(reset: UnfinishedReset): void {
    setting.value = reset.collections.length > 0 ? JSON.stringify(reset) : '';
  },

  isOf: (user: string): boolean => stored()?.user === user,

  /** None when nothing of this kind is left to be removed. */
  timeOf(user: string, collection: string): number | undefined {
    const reset = stored();
    return reset?.user === user && reset.collections.includes(collection) ? reset.time : undefined;
  },

  finish(collection: string): void {
    const reset = stored();
    if (reset)
      this.remember({ ...reset, collections: reset.collections.filter(other => other !== collection) });
  },
};
