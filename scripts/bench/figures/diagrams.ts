/** Measures how long the page's main thread is busy with drawing diagrams: scripts, styles, layout and painting. */
import { chromium } from 'playwright-core';
import { findBrowser } from '../../browser/find_browser';
import { buildDiagramPage } from '../build_diagram_page';
import type { BenchFigure } from '../figure';
import { busyTime, waitUntilIdle } from '../slow_phone';

/**
 * The keys double as the actions that `measure` can run, because it calls
 * `window.diagramBench[action](count)` in the page. The two actions without a parameter are handed
 * the count as well and ignore it.
 */
interface DiagramBench {
  draw(count: number): void;
  toggleHints(): void;
  turn(): void;
}

declare global {
  interface Window {
    diagramBench: DiagramBench;
  }
}

export async function bench(): Promise<BenchFigure[]> {
  const { script, styles } = await buildDiagramPage();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const open = async () => {
      const page = await browser.newPage({ viewport: { width: 412, height: 915 }, deviceScaleFactor: 2 });
      await page.setContent('<!doctype html><body></body>');
      await page.addStyleTag({ content: styles });
      await page.addScriptTag({ content: script });
      const devTools = await page.context().newCDPSession(page);
      // With `threadTicks`, durations count the time the thread really ran, so waiting for a turn
      // on the processor adds nothing to the figures.
      await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
      const measure = async (action: keyof DiagramBench, count = 0) => {
        await waitUntilIdle(page);
        const before = await busyTime(devTools);
        await page.evaluate(
          ([action, count]) => {
            window.diagramBench[action](count);
            // The frame callback runs before the browser computes styles and layout, and the timer
            // set in it runs afterwards. Resolving earlier would leave that work out of the second
            // reading.
            return new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)));
          },
          [action, count] as const,
        );
        return (await busyTime(devTools)) - before;
      };
      // Draws the empty page first, so that the measurements include only the diagrams.
      await measure('draw', 0);
      return measure;
    };

    const median = async (times: number, run: () => Promise<number>) => {
      const values: number[] = [];
      for (let i = 0; i < times; i++) values.push(await run());
      // The compare function is needed because `sort` otherwise compares numbers as text. For 5
      // runs the index is 5 >> 1 = 2, the third smallest value.
      return values.sort((a, b) => a - b)[times >> 1] ?? Number.NaN;
    };

    // Opens a new page for each run, so that every run is a first drawing and reuses nothing from
    // the run before.
    const forty = await median(5, async () => (await open())('draw', 40));
    const thousand = await median(3, async () => (await open())('draw', 1000));
    const measure = await open();
    // Puts the diagrams on the page that the next two figures share. Without them, `toggleHints`
    // and `turn` would have nothing to change.
    await measure('draw', 40);
    const hints = await median(9, () => measure('toggleHints'));
    const turn = await median(9, () => measure('turn'));
    return [
      { name: 'first drawing of a page with 40 diagrams', value: forty, unit: 'ms' },
      { name: 'changing the hints of 40 diagrams', value: hints, unit: 'ms', budget: 17, scaledBy: 'work' },
      { name: 'turning 40 diagrams', value: turn, unit: 'ms', budget: 17, scaledBy: 'work' },
      { name: 'first drawing of 1,000 diagrams', value: thousand, unit: 'ms', budget: 500, scaledBy: 'work' },
    ];
  } finally {
    await browser.close();
  }
}
