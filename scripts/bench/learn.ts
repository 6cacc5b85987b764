/** How fast a lesson's card opens on a middling phone, and how smoothly all 68 scroll. */
import type { Page } from 'playwright-core';
import type { BenchFigure } from './figure';
import { comeToRest, median, onPhone, scrolling } from './slow_phone';

const CARDS = 7;

export function bench(): Promise<BenchFigure[]> {
  return onPhone(async (page, slowDown) => {
    await page.locator('article').nth(CARDS).waitFor();
    await slowDown();
    const openings: number[] = [];
    for (let card = 0; card < CARDS; card++) {
      await comeToRest(page);
      openings.push(await timeToButtons(page, card));
    }
    return [
      { name: "tap on a lesson's card to its buttons", value: median(openings), unit: 'ms', budget: 100 },
      ...(await scrolling(page, 'all lessons', 'article')),
    ];
  });
}

function timeToButtons(page: Page, card: number): Promise<number> {
  return page.evaluate(async index => {
    const start = performance.now();
    document.querySelectorAll('article')[index]?.querySelector('button')?.click();
    await new Promise(requestAnimationFrame);
    // A task behind the frame runs when the frame is painted.
    await new Promise(resolve => setTimeout(resolve));
    return performance.now() - start;
  }, card);
}
