/** How fast the chord library opens and scrolls on a middling phone, with every chord in it. */
import { chromium, type Page } from 'playwright-core';
import { preview } from 'vite';
import { findBrowser } from '../find_browser';
import type { BenchFigure } from './figure';

/**
 * Factor for the browser's processor throttling: at 4, a script takes about four times as long.
 */
const SLOWDOWN = 4;
const OPENINGS = 7;
const SCROLLS = 3;
/** Pixels a frame: a learner in a hurry. */
const SPEED = 60;

export async function bench(): Promise<BenchFigure[]> {
  // Port 0 lets the system pick a free port, so the address must be read from `resolvedUrls`
  // afterwards.
  const server = await preview({ preview: { port: 0, host: '127.0.0.1' }, logLevel: 'error' });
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
    await page.goto(server.resolvedUrls?.local[0] ?? '');
    await page.getByRole('button', { name: 'Library', exact: true }).tap();
    const card = page.getByRole('button', { name: 'Chords', exact: true });
    await card.tap();
    // Comes before the throttling, because this preparation isn't measured and would only take
    // longer.
    await selectEverything(page);

    const devTools = await context.newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    const openings: number[] = [];
    for (let turn = 0; turn < OPENINGS; turn++) {
      // The preparation leaves the library open, so each turn first closes it and then measures
      // the opening. The last turn leaves it open for the scrolling.
      await page.goBack();
      // Waits until at most one page is left. Diagrams of the closing page would otherwise end the
      // next measurement at once.
      await page.locator('[data-page]').nth(1).waitFor({ state: 'detached' });
      await comeToRest(page);
      // Must be called before the tap, so that its click listener is in place, and awaited only
      // after the tap.
      const opening = timeToDiagrams(page);
      await card.tap();
      openings.push(await opening);
    }
    await comeToRest(page);
    const runs: number[][] = [];
    for (let turn = 0; turn < SCROLLS; turn++) runs.push(await scrollThrough(page));
    return [
      {
        name: 'tap on the chords card to its first diagrams',
        value: median(openings),
        unit: 'ms',
        budget: 200,
      },
      { name: 'scrolling all chords, median frame', value: median(runs.flat()), unit: 'ms', budget: 17 },
      {
        name: 'scrolling all chords, worst frame',
        // Something else on the machine disturbs one run or another, hardly most of them.
        value: median(runs.map(frames => Math.max(...frames))),
        unit: 'ms',
        budget: 50,
      },
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}

async function selectEverything(page: Page): Promise<void> {
  const button = (name: string) => page.getByRole('button', { name, exact: true }).first();
  await button('Power user toggle').tap();
  await button('Presets').tap();
  await page.getByText('All + inversions', { exact: true }).tap();
  await button('Filters').tap();
  await page.getByRole('checkbox', { name: 'All' }).last().tap();
  // Going back closes the dialog with the filters; the next line waits until it is gone.
  await page.goBack();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

/** What came before must not be measured too. */
async function comeToRest(page: Page): Promise<void> {
  await page.waitForFunction(() => document.getAnimations().length === 0);
  // An idle callback runs when the main thread has nothing more urgent to do, so work left over
  // after the animations is finished too.
  await page.evaluate(() => new Promise(resolve => requestIdleCallback(resolve)));
}

/** From the next click until diagrams are on the screen. */
function timeToDiagrams(page: Page): Promise<number> {
  return page.evaluate(async () => {
    // Capturing on the window catches the click before the card's own handlers run. The event's
    // `timeStamp` has the same origin as `performance.now()`, so the time that the click waited
    // for the main thread is included.
    const { timeStamp } = await new Promise<Event>(resolve =>
      addEventListener('click', resolve, { capture: true, once: true }),
    );
    while (!document.querySelector('section svg')) await new Promise(requestAnimationFrame);
    // A task behind the frame runs when the frame is painted.
    await new Promise(resolve => setTimeout(resolve));
    return performance.now() - timeStamp;
  });
}

/** Scrolls from the top to the bottom and gives the time that each frame took. */
function scrollThrough(page: Page): Promise<number[]> {
  return page.evaluate(async speed => {
    let list = document.querySelector('section')?.parentElement;
    // Climbs from the first group to the nearest ancestor that scrolls vertically. If there is
    // none, the result is an empty list.
    while (list && !/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
    if (!list) return [];
    list.scrollTop = 0;
    await new Promise(resolve => requestAnimationFrame(() => requestIdleCallback(resolve)));
    // Read once, before scrolling. With a height of 6,000 and 60 pixels a frame, the loop makes
    // 100 steps, from 0 to 5,940.
    const end = list.scrollHeight;
    const frames: number[] = [];
    // The promise resolves to the frame's own timestamp. The difference between two of them is the
    // time from frame to frame, about 16.7 ms on a screen with 60 frames a second, just within the
    // budget of 17.
    let last = await new Promise(requestAnimationFrame);
    for (let top = 0; top < end; top += speed) {
      list.scrollTop = top;
      const now = await new Promise(requestAnimationFrame);
      frames.push(now - last);
      last = now;
    }
    return frames;
  }, SPEED);
}

function median(values: readonly number[]): number {
  // Sorts a copy, so the caller's list keeps its order. Seven values give index 7 >> 1 = 3, the
  // middle one; an empty list gives `NaN`.
  return values.toSorted((a, b) => a - b)[values.length >> 1] ?? Number.NaN;
}
