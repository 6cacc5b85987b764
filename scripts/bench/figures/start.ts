/**
 * Measures how long the app takes to start on a mid-range phone, and how much data the first visit downloads until the
 * app can be used. Data that loads in the background, such as the guitar's sound, doesn't count.
 */
import { type CDPSession, chromium, type Page } from 'playwright-core';
import { preview } from 'vite';
import { findBrowser } from '../../browser/find_browser';
import { openAsLearner } from '../../browser/open_as_learner';
import type { BenchFigure } from '../figure';
import { SLOWDOWN } from '../slow_phone';

const RELOADS = 5;

export async function bench(): Promise<BenchFigure[]> {
  const server = await preview({ preview: { port: 0, host: '127.0.0.1' }, logLevel: 'error' });
  const address = server.resolvedUrls?.local[0] ?? '';
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const context = await browser.newContext({
      viewport: { width: 412, height: 915 },
      hasTouch: true,
      isMobile: true,
      serviceWorkers: 'block',
    });
    const page = await context.newPage();
    const devTools = await context.newCDPSession(page);
    await page.addInitScript(() => {
      new MutationObserver((_, observer) => {
        if (!document.querySelector('#root :is(nav, [data-page=popup]) button')) return;
        performance.mark('first screen');
        // Waits until the browser has laid out the screen, because the browser requests the fonts during the layout.
        requestAnimationFrame(() => setTimeout(() => performance.mark('painted')));
        observer.disconnect();
      }).observe(document, { childList: true, subtree: true });
    });
    await page.goto(address, { waitUntil: 'networkidle' });
    const firstLoad = await page.evaluate(() => {
      const [shown = Number.POSITIVE_INFINITY, painted = Number.POSITIVE_INFINITY] = [
        'first screen',
        'painted',
      ].map(mark => performance.getEntriesByName(mark)[0]?.startTime);
      const entries = performance.getEntries().filter(entry => entry instanceof PerformanceResourceTiming);
      return entries
        .filter(({ name, startTime }) => startTime <= (name.endsWith('.woff2') ? painted : shown))
        .filter(({ name }) => !/\/(texts_|database_worker)/.test(name))
        .reduce((sum, { transferSize }) => sum + transferSize, 0);
    });

    await openAsLearner(page, address);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    await page.addInitScript(() => {
      addEventListener('click', event => {
        if (!(event.target as Element).closest('nav button')) return;
        // Sets the mark in a timer, because timers run after the browser has painted the frame.
        requestAnimationFrame(() => setTimeout(() => performance.mark('answered')));
      });
    });
    const times: number[] = [];
    for (let turn = 0; turn < RELOADS; turn++) {
      await page.reload({ waitUntil: 'commit' });
      times.push(await firstAnswer(page, devTools));
    }
    times.sort((a, b) => a - b);
    return [
      {
        name: 'reload to a page that answers touches',
        value: times[RELOADS >> 1] ?? 0,
        unit: 'ms',
        budget: 800,
      },
      {
        name: 'first visit, download until the first screen',
        value: firstLoad / 1000,
        unit: 'kB',
        budget: 260,
      },
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}

/**
 * Taps the last tab repeatedly until the page reacts. Returns the milliseconds from the start of the page load to this
 * reaction.
 */
async function firstAnswer(page: Page, devTools: CDPSession): Promise<number> {
  const lastTab = { x: 340, y: 890 };
  for (;;) {
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [lastTab] });
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    const time = await page.evaluate(() => performance.getEntriesByName('answered')[0]?.startTime);
    if (time !== undefined) return time;
    await new Promise(resolve => setTimeout(resolve, 20));
  }
}
