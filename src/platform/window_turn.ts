/** Lets one window of the browser at a time have something that can't be shared. */

export interface WindowTurn {
  /** Done when another window wants its turn. It waits until this one has ended. */
  readonly asked: Promise<void>;
  end(): void;
}

/**
 * Takes the turn, or gives up when another window keeps it for so long. With `ask` that window is asked to end
 * its turn.
 */
export async function takeTurn(
  name: string,
  { ask, patience }: { ask: boolean; patience: number },
): Promise<WindowTurn | undefined> {
  const channel = new BroadcastChannel(name);
  if (ask) channel.postMessage('ask');
  try {
    const unlock = await lock(name, patience);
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
    if (error instanceof DOMException && error.name === 'TimeoutError') return undefined;
    throw error;
  }
}

/** Resolves to what unlocks it again. The browser unlocks what a closed window held. */
function lock(name: string, patience: number): Promise<() => void> {
  return new Promise((resolve, reject) => {
    navigator.locks
      .request(name, { signal: AbortSignal.timeout(patience) }, () => new Promise<void>(end => resolve(end)))
      .catch(reject);
  });
}
