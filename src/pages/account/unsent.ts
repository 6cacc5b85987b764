/** Counts the changes that are saved on this device but not yet in the learner's account. */
import { useEffect, useState } from 'react';
import type { AccountClient } from '../../backend/client/account_client';

/** Time between two counts. */
const COUNT_INTERVAL_MS = 1000;

/** Time in which new changes are normally sent. Only changes that take longer are counted. */
const USUAL_SENDING_MS = 1000;

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/** Returns the number of changes that are still unsent after the usual time, or 0 as soon as all changes are sent. */
export async function countLate(client: AccountClient): Promise<number> {
  for (const end = Date.now() + USUAL_SENDING_MS; ; await wait(250)) {
    const count = await client.countUnsent();
    if (count === 0 || Date.now() > end) return count;
  }
}

/** Returns the number of unsent changes and keeps it up to date. `initial` is used until the first count. */
export function useUnsent(client: AccountClient | undefined, initial = 0): number {
  const [count, setCount] = useState(initial);
  useEffect(() => {
    if (!client) return;
    let isCurrent = true;
    const follow = async () => {
      while (isCurrent) {
        const late = await countLate(client);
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
