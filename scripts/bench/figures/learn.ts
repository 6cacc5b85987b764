/** How fast a lesson's card opens on a middling phone, and how smoothly all 68 scroll. */
import type { BenchFigure } from '../figure';
import { comeToRest, median, onPhone, scrolling, timeToPicture } from '../slow_phone';

const CARDS = 7;

export function bench(): Promise<BenchFigure[]> {
  return onPhone(async (page, slowDown) => {
    await page.locator('article').nth(CARDS).waitFor();
    await slowDown();
    const openings: number[] = [];
    for (let card = 0; card < CARDS; card++) {
      await comeToRest(page);
      const opening = timeToPicture(page);
      await page.locator('article').nth(card).getByRole('button').first().dispatchEvent('click');
      openings.push(await opening);
    }
    return [
      { name: "tap on a lesson's card to its buttons", value: median(openings), unit: 'ms', budget: 100 },
      ...(await scrolling(page, 'all lessons', 'article')),
    ];
  });
}
