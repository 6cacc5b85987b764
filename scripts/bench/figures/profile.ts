/** Measures how fast the profile opens on a mid-range phone after three years of practice. */
import type { BenchFigure } from '../figure';
import { median, onPhone, timeUntilDrawn, waitUntilIdle } from '../slow_phone';

const QUIZZES = 10_000;
/**
 * In milliseconds: 3 × 365 × 86,400,000 = 94,608,000,000.
 */
const YEARS_MS = 3 * 365 * 86_400_000;
const OPENINGS = 7;

export function bench(): Promise<BenchFigure[]> {
  return onPhone(
    async (page, slowDown) => {
      await slowDown();
      const openings: number[] = [];
      for (let opening = 0; opening < OPENINGS; opening++) {
        // Loads the app afresh for each turn, so that no opening profits from a profile that was
        // already shown.
        await page.reload();
        // Waits for the calendar, which appears when the records are loaded.
        await page.locator('[aria-current=date]').first().waitFor({ state: 'attached' });
        await page.waitForFunction(() => document.querySelectorAll('[inert] button').length > 0);
        await waitUntilIdle(page);
        // Shadows the loop's counter inside the body only; the loop still counts with its own
        // `opening`.
        const opening = timeUntilDrawn(page);
        await page.locator('nav button').first().dispatchEvent('click');
        openings.push(await opening);
      }
      return [
        { name: `the profile with ${QUIZZES} quizzes`, value: median(openings), unit: 'ms', budget: 200 },
      ];
    },
    {
      fill: page =>
        page.evaluate(
          async ([count, time]) => {
            // Runs in the browser, so the constants must come in as arguments. The interval is
            // 94,608,000,000 / 10,000 = 9,460,800 ms, about 2.6 hours, which spreads the quizzes
            // over the whole three years.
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
