/**
 * Measures the speed of this machine, so that time budgets can be scaled to it. Each press on a test page makes the
 * browser do the same work. The page uses no code of the app, so that changes to the app don't affect the result.
 */
import { chromium, type Page } from 'playwright-core';
import { findBrowser } from '../browser/find_browser';
import { busyTime, SLOWDOWN, timeUntilDrawn, waitUntilIdle } from './slow_phone';

/** Times on this machine divided by the times on the reference machine: 2 means that this machine is half as fast. */
export interface MachineSpeed {
  /** Time from a click to the updated screen, divided by the time on the reference machine. */
  readonly press: number;
  /** Processor time for handling a click on the test page, divided by the time on the reference machine. */
  readonly work: number;
}

/** Times for one click on the reference machine. `press`: until the screen is updated. `work`: only computing time. */
const REFERENCE_MS = { press: 37, work: 14 };
const PRESSES = 25;

export async function measureMachine(): Promise<MachineSpeed> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 }, deviceScaleFactor: 2 });
    await page.setContent(`<!doctype html><style>${styles()}</style><main></main>`);
    await page.evaluate(drawCardsOnClick);
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const busy = await measurePresses(page, async press => {
      const before = await busyTime(devTools);
      await press();
      return (await busyTime(devTools)) - before;
    });
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    const slowed = await measurePresses(page, press => press());
    return { press: slowed / REFERENCE_MS.press, work: busy / REFERENCE_MS.work };
  } finally {
    await browser.close();
  }
}

/**
 * Clicks on the page several times and measures how long each click takes. Returns the lower quartile of these times,
 * because the lower quartile varies less between runs than the median.
 */
async function measurePresses(
  page: Page,
  measure: (press: () => Promise<number>) => Promise<number>,
): Promise<number> {
  const figures: number[] = [];
  for (let press = 0; press < PRESSES; press++) {
    await waitUntilIdle(page);
    const figure = await measure(async () => {
      const picture = timeUntilDrawn(page);
      await page.locator('main').dispatchEvent('click');
      return picture;
    });
    figures.push(figure);
  }
  return figures.sort((a, b) => a - b)[PRESSES >> 2] ?? Number.NaN;
}

/** Returns a large style sheet for the speed test. As in a real app, most of its rules match nothing on the page. */
function styles(): string {
  const rules = [
    'main { --text: #222; --card: #eee; font: 16px/1.5 sans-serif } .row { display: flex; gap: 8px }',
  ];
  for (let index = 0; index < 400; index++)
    rules.push(
      `.kind${index} { color: var(--text); background: color-mix(in srgb, var(--card) ${index % 100}%, white) }`,
      `.other${index} > .kind${index}:not(:first-child) { padding: ${index % 8}px }`,
    );
  return rules.join('\n');
}

/** Runs in the browser. Draws a new list of cards on each click, which is similar work to drawing a page of the app. */
function drawCardsOnClick(): void {
  addEventListener('click', () => {
    const cards = Array.from({ length: 60 }, (_, card) => ({
      kind: `kind${(card * 7) % 400}`,
      words: Array.from({ length: 6 }, (_, word) => `${((card + 1) * (word + 3) * 7919) % 9973} `.repeat(2)),
    }));
    const sorted = new Map(cards.map(card => [card.words.toSorted().join(''), card]));
    const main = document.querySelector('main') as HTMLElement;
    main.replaceChildren(
      ...[...sorted.values()].map(({ kind, words }) => {
        const row = document.createElement('div');
        row.className = `row ${kind}`;
        row.append(
          ...words.map((word, index) => {
            const part = document.createElement('span');
            part.className = `other${index} kind${index}`;
            part.textContent = word;
            return part;
          }),
        );
        return row;
      }),
    );
    // Reading `offsetHeight` forces the browser to lay out the page. Changing the width forces a second layout.
    main.style.inlineSize = `${90 + (main.offsetHeight % 2)}%`;
  });
}
