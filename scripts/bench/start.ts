/** How long a middling phone takes to start the app, and how much the first visit loads over the network. */
import { chromium } from 'playwright-core';
import { preview } from 'vite';
import { findBrowser } from '../find_browser';
import type { BenchFigure } from './figure';

const SLOWDOWN = 4;
const RELOADS = 5;
/** What the budget of the first load leaves aside: sound banks, other languages and the cache's own copies. */
const aside = /\.sf2$|\/texts_/;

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
    await devTools.send('Network.enable');
    const addresses = new Map<string, string>();
    const sizes = new Map<string, number>();
    devTools.on('Network.responseReceived', ({ requestId, response }) =>
      addresses.set(requestId, response.url),
    );
    devTools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) =>
      sizes.set(requestId, encodedDataLength),
    );
    await page.goto(address, { waitUntil: 'networkidle' });
    const counted = [...sizes].filter(([id]) => !aside.test(addresses.get(id) ?? ''));
    const loaded = counted.reduce((sum, [, size]) => sum + size, 0);
    if (process.env.BENCH_DETAILS) {
      for (const [id, size] of counted) console.log(Math.round(size / 1000), addresses.get(id));
    }

    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    const times: number[] = [];
    for (let turn = 0; turn < RELOADS; turn++) {
      const start = performance.now();
      await page.reload({ waitUntil: 'commit' });
      await page.locator('nav button').last().tap();
      await page.locator('nav button[aria-current]').last().waitFor();
      times.push(performance.now() - start);
    }
    times.sort((a, b) => a - b);
    return [
      {
        name: 'reload to a page that answers touches',
        value: times[RELOADS >> 1] ?? 0,
        unit: 'ms',
        budget: 1500,
      },
      { name: 'first load over the network', value: loaded / 1000, unit: 'kB', budget: 350 },
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}
