/** How fast a middling phone opens the profile of somebody who has practised for three years. */
import type { Page } from 'playwright-core';
import type { BenchFigure } from './figure';
import { comeToRest, median, onPhone } from './slow_phone';

const QUIZZES = 10_000;
const YEARS_MS = 3 * 365 * 86_400_000;
const OPENINGS = 7;

export function bench(): Promise<BenchFigure[]> {
  return onPhone(
    async (page, slowDown) => {
      await slowDown();
      const openings: number[] = [];
      for (let opening = 0; opening < OPENINGS; opening++) {
        await page.reload();
        // The calendar is there with the first records.
        await page.locator('[aria-current=date]').first().waitFor({ state: 'attached' });
        await page.waitForFunction(() => document.querySelectorAll('[inert] button').length > 0);
        await comeToRest(page);
        openings.push(await timeToProfile(page));
      }
      return [
        { name: `the profile with ${QUIZZES} quizzes`, value: median(openings), unit: 'ms', budget: 200 },
      ];
    },
    {
      fill: page =>
        page.evaluate(
          async ([count, time]) => {
            const write = await window.records.prepareMany(
              Date.now() - time,
              count,
              Math.floor(time / count),
            );
            await write();
          },
          [QUIZZES, YEARS_MS] as const,
        ),
    },
  );
}

function timeToProfile(page: Page): Promise<number> {
  return page.evaluate(async () => {
    const start = performance.now();
    document.querySelector<HTMLElement>('nav button')?.click();
    await new Promise(requestAnimationFrame);
    // A task behind the frame runs when the frame is painted.
    await new Promise(resolve => setTimeout(resolve));
    return performance.now() - start;
  });
}
