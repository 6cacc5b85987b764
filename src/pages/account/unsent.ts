/** Counts the changes that are saved on this device, but haven't been sent to the account server yet. */
import { useEffect, useState } from 'react';
import type { AccountClient } from '../../backend/client/account_client';

/** Time after which the unsent changes are counted again. */
const COUNT_INTERVAL_MS = 1000;

/** Time in which changes are usually sent. Only changes that take longer count as unsent. */
const USUAL_SENDING_MS = 1000;

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/** Waits until all changes are sent, but at most `USUAL_SENDING_MS`. Returns the number of unsent changes. */
export async function countDelayedChanges(client: AccountClient): Promise<number> {
  for (const end = Date.now() + USUAL_SENDING_MS; ; await wait(250)) {
    const count = await client.countUnsent();
    if (count === 0 || Date.now() > end) return count;
  }
}

/** Returns the current number of unsent changes. Returns `initial` until they are counted for the first time. */
export function useUnsent(client: AccountClient | undefined, initial = 0): number {
  const [count, setCount] = useState(initial);
  useEffect(() => {
    if (!client) return;
    let isCurrent = true;
    const follow = async () => {
      while (isCurrent) {
        const late = await countDelayedChanges(client);
        if (isCurrent) setCount(late);
        await wait(COUNT_INTERVAL_MS);
      }
    };
    void follow();
    return () => {
      isCurrent = false;
    };
  }, [client]);
  return count;
}
