/** Locks that all windows of the browser share, so that only one window at a time uses the database. */

export interface WindowLock {
  /** Resolves when another window requests the lock. The other window then waits until `release` is called. */
  readonly requested: Promise<void>;
  release(): void;
}

/**
 * Returns the lock `name`, or undefined if another window has it. With `request`, asks the other window to release the
 * lock, and waits for the lock.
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

/**
 * Asks the other window to release the lock `name`, and waits for the lock. Repeats the request, because a window that
 * has only just taken the lock may not be listening yet.
 */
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
 * Takes the lock `name` unless another window has the lock. Tries several times, because the browser may release the
 * lock of a closed page late.
 */
async function lockIfFree(name: string): Promise<Unlock | undefined> {
  // Limits the attempts to take the lock, not the time: with a time limit, a busy device might try only once.
  for (let attempts = 15; attempts > 0; attempts--) {
    const unlock = await lock(name, { ifAvailable: true });
    if (unlock) return unlock;
    await new Promise(resolve => setTimeout(resolve, 100));
  }
  return undefined;
}

type Unlock = () => void;

/**
 * Takes the lock `name` when it is free, and returns a function that releases it. With `ifAvailable`, doesn't wait:
 * returns undefined if another window has the lock.
 */
function lock(name: string, options: LockOptions): Promise<Unlock | undefined> {
  return new Promise((resolve, reject) => {
    navigator.locks
      .request(name, options, held => held && new Promise<void>(end => resolve(end)))
      .then(() => resolve(undefined), reject);
  });
}
