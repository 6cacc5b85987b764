/** Locks by name, so that only one window of the browser uses the database at a time. */

export interface WindowLock {
  /** Resolves when another window requests the lock. That window waits until this one calls `release`. */
  readonly requested: Promise<void>;
  release(): void;
}

/**
 * Locks `name`. If another window has the lock, returns undefined, or with `request` asks that window to release the
 * lock and waits for it.
 */
export async function lockForWindow(
  name: string,
  { request }: { request: boolean },
): Promise<WindowLock | undefined> {
  const channel = new BroadcastChannel(name);
  try {
    const unlock = request ? await requestLock(name, channel) : await lockIfFree(name);
    if (!unlock) {
      channel.close();
      return undefined;
    }
    return {
      requested: new Promise(resolve => {
        channel.onmessage = () => resolve();
      }),
      release() {
        channel.close();
        unlock();
      },
    };
  } catch (error) {
    channel.close();
    throw error;
  }
}

/** Repeats the request, because a window that has only just locked `name` may not listen yet. */
async function requestLock(name: string, channel: BroadcastChannel): Promise<Unlock | undefined> {
  const ask = () => channel.postMessage('ask');
  ask();
  const asking = setInterval(ask, 500);
  try {
    return await lock(name, {});
  } finally {
    clearInterval(asking);
  }
}

/**
 * Tries for a moment, because the browser may release the lock of a closed page late. Counts attempts instead of
 * milliseconds: on a busy device, much time can pass between two attempts.
 */
async function lockIfFree(name: string): Promise<Unlock | undefined> {
  for (let attempts = 15; attempts > 0; attempts--) {
    const unlock = await lock(name, { ifAvailable: true });
    if (unlock) return unlock;
    await new Promise(resolve => setTimeout(resolve, 100));
  }
  return undefined;
}

type Unlock = () => void;

/** Waits for the lock. With `ifAvailable`, returns undefined at once when another window has the lock. */
function lock(name: string, options: LockOptions): Promise<Unlock | undefined> {
  return new Promise((resolve, reject) => {
    navigator.locks
      .request(name, options, held => held && new Promise<void>(end => resolve(end)))
      .then(() => resolve(undefined), reject);
  });
}
