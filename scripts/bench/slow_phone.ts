/** What the measurements of long lists share: a middling phone, and a learner who scrolls in a hurry. */
import { type CDPSession, chromium, type Page } from 'playwright-core';
import { preview } from 'vite';
import { findBrowser } from '../browser/find_browser';
import { openAsLearner } from '../browser/open_as_learner';
import { startSourceServer } from '../build/source_server';
import type { BenchFigure } from './figure';

export const SLOWDOWN = 4;
const SCROLLS = 3;
/** Pixels a frame. */
const SPEED = 60;

interface PhoneOptions {
  /** Writes records before the app starts, on a page that has `window.records`. */
  readonly fill?: (page: Page) => Promise<void>;
}

/** Opens the built app. The phone is as fast as this machine until `slowDown` is called. */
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

/** The records belong to the address that they were written at, so the app has to be served at its port. */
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

/** What came before must not be measured too. */
export async function comeToRest(page: Page): Promise<void> {
  // Some last on when they have ended.
  await page.waitForFunction(() =>
    document.getAnimations().every(({ playState }) => playState !== 'running'),
  );
  await page.evaluate(() => new Promise(resolve => requestIdleCallback(resolve)));
}

/** How long the page's thread has been busy, in milliseconds. */
export async function busyTime(devTools: CDPSession): Promise<number> {
  const { metrics } = await devTools.send('Performance.getMetrics');
  return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
}

/** From the next click until what it changed is on the screen, or until the screen shows such an element. */
export function timeToPicture(page: Page, element = 'body'): Promise<number> {
  return page.evaluate(async element => {
    const { timeStamp } = await new Promise<Event>(resolve =>
      addEventListener('click', resolve, { capture: true, once: true }),
    );
    do await new Promise(requestAnimationFrame);
    while (!document.querySelector(element));
    // A task behind the frame runs when the frame is painted.
    await new Promise(resolve => setTimeout(resolve));
    return performance.now() - timeStamp;
  }, element);
}

/** Scrolls the list that holds such an item from end to end, a few times. */
export async function scrolling(page: Page, what: string, item: string): Promise<BenchFigure[]> {
  await comeToRest(page);
  const runs: number[][] = [];
  for (let turn = 0; turn < SCROLLS; turn++) runs.push(await scrollThrough(page, item));
  return [
    { name: `scrolling ${what}, median frame`, value: median(runs.flat()), unit: 'ms', budget: 17 },
    {
      name: `scrolling ${what}, worst frame`,
      // Something else on the machine disturbs one run or another, hardly most of them.
      value: median(runs.map(frames => Math.max(...frames))),
      unit: 'ms',
      budget: 50,
    },
  ];
}

/** Scrolls from the top to the bottom and gives the time that each frame took. */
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
    [item, SPEED] as const,
  );
}

export function median(values: readonly number[]): number {
  return values.toSorted((a, b) => a - b)[values.length >> 1] ?? Number.NaN;
}
