/** Lets one window of the browser at a time have something that can't be shared. */

export interface WindowTurn {
  /** Done when another window wants its turn. It waits until this one has ended. */
  readonly asked: Promise<void>;
  end(): void;
}

/**
 * Takes the turn, or gives up when another window has it. With `ask` that window is asked to end its turn, and this
 * one waits for as long as that takes.
 */
export async function takeTurn(name: string, { ask }: { ask: boolean }): Promise<WindowTurn | undefined> {
  const channel = new BroadcastChannel(name);
  try {
    const unlock = ask ? await lockWhenAsked(name, channel) : await lockIfFree(name);
    if (!unlock) {
      channel.close();
      return undefined;
    }
    return {
      asked: new Promise(resolve => {
        channel.onmessage = () => resolve();
      }),
      end() {
        channel.close();
        unlock();
      },
    };
  } catch (error) {
    channel.close();
    throw error;
  }
}

/** Asks again and again: a window that is only just taking its turn doesn't hear it yet. */
async function lockWhenAsked(name: string, channel: BroadcastChannel): Promise<Unlock | undefined> {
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
 * A page that was just left may hold its lock a moment longer. Looks are counted, not time: on a busy device much
 * time can pass between two of them.
 */
async function lockIfFree(name: string): Promise<Unlock | undefined> {
  for (let looks = 15; looks > 0; looks--) {
    const unlock = await lock(name, { ifAvailable: true });
    if (unlock) return unlock;
    await new Promise(resolve => setTimeout(resolve, 100));
  }
  return undefined;
}

type Unlock = () => void;

/** The browser unlocks what a closed window held. */
function lock(name: string, options: LockOptions): Promise<Unlock | undefined> {
  return new Promise((resolve, reject) => {
    navigator.locks
      .request(name, options, held => held && new Promise<void>(end => resolve(end)))
      .then(() => resolve(undefined), reject);
  });
}
