/** How much of what the learner has done is on this device, but not yet in their account. */
import { useEffect, useState } from 'react';
import type { AccountClient } from '../../backend/client/account_client';

/** Between two looks, in milliseconds. */
const PAUSE = 1000;

/** What has just been done is mostly sent within this time, in milliseconds, and nobody needs to hear of it. */
const USUAL_TIME = 1000;

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** What the account still lacks after the time that sending usually takes; 0 as soon as it has everything. */
export async function countLate(client: AccountClient): Promise<number> {
  for (const end = Date.now() + USUAL_TIME; ; await wait(250)) {
    const count = await client.countUnsent();
    if (count === 0 || Date.now() > end) return count;
  }
}

/** Follows the count, beginning with one that is known. */
export function useUnsent(client: AccountClient | undefined, known = 0): number {
  const [count, setCount] = useState(known);
  useEffect(() => {
    if (!client) return;
    let isCurrent = true;
    const follow = async () => {
      while (isCurrent) {
        const late = await countLate(client);
        if (isCurrent) setCount(late);
        await wait(PAUSE);
      }
    };
    void follow();
    return () => {
      isCurrent = false;
    };
  }, [client]);
  return count;
}
