/** A phone-sized Chromium for the tests: openApp() shows the built app, openSource() a development page. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type BrowserContext, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { inject, onTestFinished } from 'vitest';
import { findBrowser } from '../scripts/browser/find_browser';
import { openAsLearner } from '../scripts/browser/open_as_learner';

export interface OpenOptions extends BrowserContextOptions {
  /** A profile folder that outlives the browser, for what must survive a restart. */
  profile?: string;
}

export const phone: BrowserContextOptions = {
  viewport: { width: 412, height: 915 },
  hasTouch: true,
  isMobile: true,
  locale: 'en-GB',
};

/** A profile folder that is removed when the test ends. */
export function temporaryProfile(): string {
  const folder = mkdtempSync(join(tmpdir(), 'tavolen-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true, maxRetries: 5, retryDelay: 200 }));
  return folder;
}

export async function openBrowser({ profile, ...options }: OpenOptions = {}): Promise<BrowserContext> {
  const context = await chromium.launchPersistentContext(profile ?? temporaryProfile(), {
    executablePath: findBrowser(),
    args: [
      '--disable-quic',
      '--no-first-run',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
    ],
    ...phone,
    ...options,
  });
  onTestFinished(() => context.close().catch(() => {}));
  return context;
}

export async function openApp(options?: OpenOptions): Promise<Page> {
  const page = await (await openBrowser(options)).newPage();
  await openAsLearner(page, inject('builtApp'));
  return page;
}

/** The built app as it meets someone for the first time. */
export async function openAsNewcomer(options?: OpenOptions): Promise<Page> {
  const page = await (await openBrowser(options)).newPage();
  await page.goto(inject('builtApp'));
  await page.locator('#first-picture').waitFor({ state: 'detached' });
  return page;
}

export async function openSource(path: string, options?: OpenOptions): Promise<Page> {
  const page = await (await openBrowser(options)).newPage();
  await page.goto(new URL(path, inject('sources')).href);
  return page;
}

/** Waits until the app needs no network any more. */
export const whenKept = (page: Page): Promise<void> =>
  page.evaluate(async () => {
    await navigator.serviceWorker.ready;
    if (!navigator.serviceWorker.controller) {
      await new Promise(resolve => navigator.serviceWorker.addEventListener('controllerchange', resolve));
    }
  });

/** Drags a finger over the page; the returned function lifts it. */
export async function drag(page: Page, from: [number, number], to: [number, number]) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: [number, number][]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y]) => ({ x, y })) });
  const steps = 8;
  await touch('touchStart', from);
  for (let step = 1; step <= steps; step++) {
    const part = step / steps;
    await touch('touchMove', [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part]);
  }
  return () => touch('touchEnd');
}

/** Flicks the list under a point upwards, and taps another point while the list is coasting. */
export async function flickAndTap(page: Page, list: [number, number], target: [number, number]) {
  const coasting = page.evaluate(async () => {
    const next = (type: string) =>
      new Promise(resolve => addEventListener(type, resolve, { capture: true, once: true }));
    await next('touchend');
    // The first of these events may still come from the finger.
    for (let count = 0; count < 3; count++) await next('scroll');
  });
  const session = await page.context().newCDPSession(page);
  const touch = (
    type: 'touchStart' | 'touchMove' | 'touchEnd',
    point?: [number, number],
    timestamp?: number,
  ) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: point ? [{ x: point[0], y: point[1] }] : [],
      ...(timestamp && { timestamp }),
    });
  // The browser derives the speed from these times, however busy the processor is.
  const start = Date.now() / 1000;
  const moves = [1, 2, 3, 4, 5, 6];
  await Promise.all([
    touch('touchStart', list, start),
    ...moves.map(step => touch('touchMove', [list[0], list[1] - 50 * step], start + step / 100)),
    touch('touchEnd', undefined, start + 0.06),
  ]);
  await coasting;
  await Promise.all([touch('touchStart', target), touch('touchEnd')]);
}
