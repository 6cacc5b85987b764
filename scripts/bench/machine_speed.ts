/**
 * How fast the machine is, so that figures from one can be judged on another: a press that always makes the browser do
 * the same. It uses nothing of the app, as it must stay the same whatever becomes of that.
 */
import { chromium, type Page } from 'playwright-core';
import { findBrowser } from '../browser/find_browser';
import { busyTime, comeToRest, SLOWDOWN, timeToPicture } from './slow_phone';

/** How many times as long this machine takes as the one that the budgets were set on. */
export interface MachineSpeed {
  /** From a press to its picture on a slowed phone: waiting counts, and whatever else the machine does. */
  readonly press: number;
  /** For what keeps the page's thread busy, not slowed. */
  readonly work: number;
}

/** What the machine that the budgets were set on took, in milliseconds. */
const THEN = { press: 37, work: 14 };
const PRESSES = 25;

export async function measureMachine(): Promise<MachineSpeed> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 }, deviceScaleFactor: 2 });
    await page.setContent(`<!doctype html><style>${styles()}</style><main></main>`);
    await page.evaluate(followClicks);
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const busy = await presses(page, async press => {
      const before = await busyTime(devTools);
      await press();
      return (await busyTime(devTools)) - before;
    });
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    const slowed = await presses(page, press => press());
    return { press: slowed / THEN.press, work: busy / THEN.work };
  } finally {
    await browser.close();
  }
}

/** What a press takes that little disturbs: a quarter of all are quicker. It varies less from run to run than the median. */
async function presses(
  page: Page,
  measure: (press: () => Promise<number>) => Promise<number>,
): Promise<number> {
  const figures: number[] = [];
  for (let press = 0; press < PRESSES; press++) {
    await comeToRest(page);
    const figure = await measure(async () => {
      const picture = timeToPicture(page);
      await page.locator('main').dispatchEvent('click');
      return picture;
    });
    figures.push(figure);
  }
  return figures.sort((a, b) => a - b)[PRESSES >> 2] ?? Number.NaN;
}

/** Some rules that fit, and many that the browser has to pass over. */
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

/** Runs in the page: each click plans a list of cards as plain values, makes its elements, and has them laid out. */
function followClicks(): void {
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
    // Asking for the height makes the browser lay the page out, which the new width has it do again.
    main.style.inlineSize = `${90 + (main.offsetHeight % 2)}%`;
  });
}
