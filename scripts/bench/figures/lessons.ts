/** Measures how fast a lesson and its chapters open on a mid-range phone. */
import { lessonCard, tapCard } from '../../browser/lesson_card';
import type { BenchFigure } from '../figure';
import { median, onPhone, timeUntilDrawn, waitUntilIdle } from '../slow_phone';

const OPENINGS = 5;
const CHAPTERS = 5;

export function bench(): Promise<BenchFigure[]> {
  return onPhone(async (page, slowDown) => {
    const start = lessonCard(page, 'noteNames').getByRole('button', { name: 'Lesson', exact: true });
    // A locator is resolved anew at each use, so this means whichever page is last at that moment,
    // also after the lesson has been closed and reopened.
    const lesson = page.locator('[data-page]').last();
    const next = lesson.getByRole('button', { name: /^(Next|More below)$/ });
    await slowDown();

    const openings: number[] = [];
    for (let turn = 0; turn < OPENINGS; turn++) {
      if (!(await start.isVisible())) await tapCard(page, 'noteNames');
      await waitUntilIdle(page);
      // Starts the timer before the tap and awaits it afterwards. Awaiting it here would block,
      // because the tap that it measures would not happen.
      const opening = timeUntilDrawn(page, '[data-page]:not([data-page=home]) h1');
      await start.tap();
      openings.push(await opening);
      // Leaves the last opening on the screen, because the chapters below are measured in it.
      if (turn === OPENINGS - 1) break;
      await page.goBack();
      await page.locator('[data-page]').nth(1).waitFor({ state: 'detached' });
      await waitUntilIdle(page);
    }

    await lesson.getByRole('button', { name: 'Lesson', exact: true }).tap();
    await next.waitFor();
    const chapters: number[] = [];
    while (chapters.length < CHAPTERS) {
      await waitUntilIdle(page);
      // Reads the label before the tap, since the tap can change it. Taps on "More below" move the
      // lesson on but aren't counted, so the loop may need more than five taps to collect five
      // times.
      const isNext = await lesson.getByRole('button', { name: 'Next', exact: true }).isVisible();
      const chapter = timeUntilDrawn(page);
      await next.tap();
      const time = await chapter;
      if (isNext) chapters.push(time);
    }
    return [
      { name: 'press to the first picture of a lesson', value: median(openings), unit: 'ms', budget: 100 },
      { name: 'press to the next chapter', value: median(chapters), unit: 'ms', budget: 100 },
    ];
  });
}
