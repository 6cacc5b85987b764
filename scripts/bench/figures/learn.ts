/** Measures how fast a lesson's card opens on a mid-range phone, and how smoothly the list of lessons scrolls. */
import type { BenchFigure } from '../figure';
import { measureScrolling, median, onPhone, timeUntilDrawn, waitUntilIdle } from '../slow_phone';

const CARDS = 7;

export function bench(): Promise<BenchFigure[]> {
  return onPhone(async (page, slowDown) => {
    await page.locator('article').nth(CARDS).waitFor();
    await slowDown();
    const openings: number[] = [];
    for (let card = 0; card < CARDS; card++) {
      await waitUntilIdle(page);
      const opening = timeUntilDrawn(page);
      await page.locator('article').nth(card).getByRole('button').first().dispatchEvent('click');
      openings.push(await opening);
    }
    return [
      { name: "tap on a lesson's card to its buttons", value: median(openings), unit: 'ms', budget: 100 },
      ...(await measureScrolling(page, 'all lessons', 'article')),
    ];
  });
}
