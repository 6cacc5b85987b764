/** Measures how fast the chord library opens and scrolls on a mid-range phone, with all chords selected. */
import type { Page } from 'playwright-core';
import type { BenchFigure } from '../figure';
import { measureScrolling, median, onPhone, timeUntilDrawn, waitUntilIdle } from '../slow_phone';

const OPENINGS = 7;
/** CSS selector for the groups of diagrams on the library page. Ignores the home page behind this page. */
const LIST = '[data-page]:not([data-page=home]) section';

export function bench(): Promise<BenchFigure[]> {
  return onPhone(async (page, slowDown) => {
    await page.getByRole('button', { name: 'Library', exact: true }).tap();
    const card = page.getByRole('button', { name: 'Chords', exact: true });
    await card.tap();
    await selectEverything(page);

    await slowDown();
    const openings: number[] = [];
    for (let turn = 0; turn < OPENINGS; turn++) {
      await page.goBack();
      await page.locator('[data-page]').nth(1).waitFor({ state: 'detached' });
      await waitUntilIdle(page);
      const opening = timeUntilDrawn(page, `${LIST} svg`);
      await card.tap();
      openings.push(await opening);
    }
    return [
      {
        name: 'tap on the chords card to its first diagrams',
        value: median(openings),
        unit: 'ms',
        budget: 150,
      },
      ...(await measureScrolling(page, 'all chords', LIST)),
    ];
  });
}

async function selectEverything(page: Page): Promise<void> {
  // Skips the copies of header buttons that appear only after scrolling.
  const visible = page.locator(':not([inert] *)');
  const button = (name: string) => page.getByRole('button', { name, exact: true }).and(visible).first();
  const closed = () => page.getByRole('dialog').waitFor({ state: 'detached' });
  await button('Power user toggle').tap();
  await button('Presets').tap();
  // Sends a click event, because dialogs ignore touches for a moment after they open.
  await page.getByText('All + inversions', { exact: true }).dispatchEvent('click');
  await closed();
  await button('Filters').tap();
  await page.getByRole('checkbox', { name: 'All' }).last().dispatchEvent('click');
  await page.goBack();
  await closed();
}
