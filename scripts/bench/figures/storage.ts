/** Measures how fast records are saved and loaded on a simulated mid-range phone. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { findBrowser } from '../../browser/find_browser';
import { startSourceServer } from '../../build/source_server';
import type { BenchFigure } from '../figure';
import { SLOWDOWN } from '../slow_phone';

/**
 * Must be even, because `timeSaves` uses `count / 2` as an index: 50 gives 25, while 51 would give
 * 25.5 and no value.
 */
const SAVES = 50;
const RECORDS = 10_000;
const MANY = 5_000;

export async function bench(): Promise<BenchFigure[]> {
  const server = await startSourceServer();
  const profile = mkdtempSync(join(tmpdir(), 'tavolen-'));
  // Without a profile folder, the browser would keep files in memory, which is faster than a real disk.
  const context = await chromium.launchPersistentContext(profile, { executablePath: findBrowser() });
  try {
    const page = await context.newPage();
    await page.goto(new URL('tests/pages/storage.html', server.resolvedUrls?.local[0]).href);
    const devTools = await context.newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

    await ready(page);
    const few = await timeSaves(page, 1);
    // The factor is 10,000 / 50 - 1 = 199: the 50 records just saved and 199 × 50 = 9,950 more
    // come to 10,000.
    await page.evaluate(times => window.records.multiply(times), RECORDS / SAVES - 1);
    // A fresh page holds no records in its memory from the saves before, so the next step measures
    // real loading.
    await page.reload();
    await ready(page);
    const loading = await page.evaluate(async () => {
      const start = performance.now();
      const { length } = await window.records.timestamps();
      return { length, milliseconds: performance.now() - start };
    });
    const bulk = await timeSavesDuringBulkWrite(page);
    return [
      { name: 'one save into an empty database', value: few, unit: 'ms', budget: 20 },
      {
        name: `one save with ${loading.length} quizzes in the database`,
        value: await timeSaves(page, -SAVES),
        unit: 'ms',
        budget: 20,
      },
      { name: `writing ${MANY} quizzes at once`, value: bulk.all, unit: 'ms' },
      {
        name: 'one save during that time',
        value: bulk.one,
        unit: 'ms',
        budget: 20,
      },
      { name: `loading ${loading.length} quizzes`, value: loading.milliseconds, unit: 'ms' },
    ];
  } finally {
    // The browser must be closed before its profile folder is deleted, because it keeps files open
    // there. The retries help where the system releases these files late.
    await context.close();
    await server.close();
    rmSync(profile, { recursive: true, force: true, maxRetries: 5, retryDelay: 200 });
  }
}

/**
 * Needed after each load of the page, since `window` starts without `records` until the page's
 * script has set it.
 */
const ready = (page: Page) => page.waitForFunction(() => 'records' in window);

/** Saves several quizzes one after another and returns the median time of a save. */
function timeSaves(page: Page, first: number): Promise<number> {
  return page.evaluate(
    async ([first, count]) => {
      const times: number[] = [];
      // Each save gets its own timestamp. The two calls use 1 to 50 and -50 to -1, so they don't
      // overlap either.
      for (let timestamp = first; timestamp < first + count; timestamp++) {
        const start = performance.now();
        if (!(await window.records.save(timestamp))) throw new Error('The record was not saved');
        times.push(performance.now() - start);
      }
      // Index 25 of 50 sorted values is the upper of the two middle ones.
      return times.sort((a, b) => a - b)[count / 2] as number;
    },
    [first, SAVES] as const,
  );
}

/**
 * Saves single quizzes while the database writes many other quizzes. Returns the time of the large write (`all`) and
 * the median time of a single save (`one`).
 */
function timeSavesDuringBulkWrite(page: Page): Promise<{ readonly all: number; readonly one: number }> {
  return page.evaluate(async count => {
    // Prepares the quizzes before the clock starts, so that `all` covers only the write.
    const write = await window.records.prepareMany(-1_000_000, count);
    const times: number[] = [];
    const start = performance.now();
    let all = 0;
    // Isn't awaited yet, so that the single saves below run at the same time. Setting `all` is
    // also what ends their loop.
    const writing = write().then(() => {
      all = performance.now() - start;
    });
    // Starts a million below the first timestamp of the large write. With a pause of 20 ms before
    // each save, counting up to that one would take more than five hours, so the two ranges stay
    // apart.
    for (let timestamp = -2_000_000; all === 0; timestamp++) {
      // Spreads the saves over the large write. The pause lies before the clock reading and
      // doesn't count.
      await new Promise(resolve => setTimeout(resolve, 20));
      const before = performance.now();
      if (!(await window.records.save(timestamp))) throw new Error('The record was not saved');
      times.push(performance.now() - before);
    }
    await writing;
    return { all, one: times.sort((a, b) => a - b)[Math.floor(times.length / 2)] as number };
  }, MANY);
}
