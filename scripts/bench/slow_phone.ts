/** Helpers for measurements of the app on a simulated mid-range phone. */
import { type CDPSession, chromium, type Page } from 'playwright-core';
import { preview } from 'vite';
import { findBrowser } from '../browser/find_browser';
import { openAsLearner } from '../browser/open_as_learner';
import { startSourceServer } from '../build/source_server';
import type { BenchFigure } from './figure';

/** Factor by which the browser slows down the processor, to simulate a phone. */
export const SLOWDOWN = 4;
const SCROLLS = 3;
const SCROLL_PIXELS_PER_FRAME = 60;

interface PhoneOptions {
  /** Saves records in the database before the app starts, with the functions in `window.records`. */
  readonly fill?: (page: Page) => Promise<void>;
}

/** Opens the built app on a simulated phone and runs `measure`, which calls `slowDown` to slow down the processor. */
export async function onPhone(
  measure: (page: Page, slowDown: () => Promise<unknown>) => Promise<BenchFigure[]>,
  { fill }: PhoneOptions = {},
): Promise<BenchFigure[]> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const context = await browser.newContext({
      viewport: { width: 412, height: 915 },
      deviceScaleFactor: 2,
      hasTouch: true,
      isMobile: true,
      serviceWorkers: 'block',
    });
    const page = await context.newPage();
    const port = fill ? await fillRecords(page, fill) : 0;
    const server = await preview({ preview: { port, host: '127.0.0.1' }, logLevel: 'error' });
    try {
      await openAsLearner(page, server.resolvedUrls?.local[0] ?? '');
      const devTools: CDPSession = await context.newCDPSession(page);
      return await measure(page, () => devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN }));
    } finally {
      await server.close();
    }
  } finally {
    await browser.close();
  }
}

/**
 * Saves records in the browser, and returns the port of the page that saved them. The app must run on the same port to
 * read the records, because browsers store data separately for each port.
 */
async function fillRecords(page: Page, fill: (page: Page) => Promise<void>): Promise<number> {
  const server = await startSourceServer();
  const address = new URL('tests/pages/storage.html', server.resolvedUrls?.local[0]);
  try {
    await page.goto(address.href);
    await page.waitForFunction(() => 'records' in window);
    await fill(page);
    await page.goto('about:blank');
  } finally {
    await server.close();
  }
  return Number(address.port);
}

/** Waits until the page has finished earlier work, so that the next measurement doesn't include that work. */
export async function waitUntilIdle(page: Page): Promise<void> {
  // Checks `playState`, because the browser still lists some animations that have finished.
  await page.waitForFunction(() =>
    document.getAnimations().every(({ playState }) => playState !== 'running'),
  );
  await page.evaluate(() => new Promise(resolve => requestIdleCallback(resolve)));
}

/** Returns the total time in which the page's main thread was busy, in milliseconds. */
export async function busyTime(devTools: CDPSession): Promise<number> {
  const { metrics } = await devTools.send('Performance.getMetrics');
  return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
}

/** Returns the time from the next click until the browser has painted a page that contains `element`. */
export function timeUntilDrawn(page: Page, element = 'body'): Promise<number> {
  return page.evaluate(async element => {
    const { timeStamp } = await new Promise<Event>(resolve =>
      addEventListener('click', resolve, { capture: true, once: true }),
    );
    do await new Promise(requestAnimationFrame);
    while (!document.querySelector(element));
    // Waits for a timer, because timers run after the browser has painted the frame.
    await new Promise(resolve => setTimeout(resolve));
    return performance.now() - timeStamp;
  }, element);
}

/** Scrolls the list that contains `item` several times, and returns the median and the longest time of a frame. */
export async function measureScrolling(page: Page, what: string, item: string): Promise<BenchFigure[]> {
  await waitUntilIdle(page);
  const runs: number[][] = [];
  for (let turn = 0; turn < SCROLLS; turn++) runs.push(await scrollThrough(page, item));
  return [
    {
      name: `scrolling ${what}, median frame`,
      value: median(runs.flat()),
      unit: 'ms',
      budget: 17,
      scaledBy: 'nothing',
    },
    {
      name: `scrolling ${what}, worst frame`,
      // Uses the median of several runs, because other programs may delay a frame in a single run.
      value: median(runs.map(frames => Math.max(...frames))),
      unit: 'ms',
      budget: 50,
    },
  ];
}

/** Scrolls the list once from top to bottom and returns the duration of each frame, in milliseconds. */
function scrollThrough(page: Page, item: string): Promise<number[]> {
  return page.evaluate(
    async ([item, speed]) => {
      let list = document.querySelector(item)?.parentElement;
      while (list && !/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
      if (!list) return [];
      list.scrollTop = 0;
      await new Promise(resolve => requestAnimationFrame(() => requestIdleCallback(resolve)));
      const end = list.scrollHeight;
      const frames: number[] = [];
      let last = await new Promise(requestAnimationFrame);
      for (let top = 0; top < end; top += speed) {
        list.scrollTop = top;
        const now = await new Promise(requestAnimationFrame);
        frames.push(now - last);
        last = now;
      }
      return frames;
    },
    [item, SCROLL_PIXELS_PER_FRAME] as const,
  );
}

export function median(values: readonly number[]): number {
  return values.toSorted((a, b) => a - b)[values.length >> 1] ?? Number.NaN;
}
