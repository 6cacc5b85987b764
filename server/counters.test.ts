import { readFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

interface Counters {
  add(name: string, amount: number): { total: number; waitMinutes: number };
}

/** Loads the counters outside of PocketBase, because tests can't change the clock of a real server. */
function loadCounters(): Counters {
  const values = new Map<string, unknown>();
  const store = {
    setFunc: (name: string, change: (former: unknown) => unknown) =>
      values.set(name, change(values.get(name))),
  };
  const module = { exports: {} as Counters };
  const source = readFileSync('server/hooks/counters.js', 'utf8');
  runInNewContext(source, { module, Date, $app: { store: () => store } });
  return module.exports;
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const MINUTE = 60_000;
it.each<[change: string, time: number, total: number, waitMinutes: number]>([
  ['continues after four minutes', 4 * MINUTE, 3, 1],
  ['starts again after five minutes', 5 * MINUTE, 1, 5],
  ["starts again after the server's clock was put back by a day", -24 * 60 * MINUTE, 1, 5],
])('a counter %s', (_, time, total, waitMinutes) => {
  const counters = loadCounters();
  counters.add('tries', 2);
  vi.setSystemTime(Date.now() + time);
  expect(counters.add('tries', 1)).toEqual({ total, waitMinutes });
});
