import type { Page } from 'playwright-core';
import type { LessonName } from '../../src/lessons/lesson';

export const lessonCard = (page: Page, lesson: LessonName) => page.locator(`[data-lesson=${lesson}]`);

/** Opens or closes the card of a lesson on the learn page. */
export async function tapCard(page: Page, lesson: LessonName): Promise<void> {
  const card = lessonCard(page, lesson);
  await card.scrollIntoViewIfNeeded();
  const title = card.getByRole('button').first();
  // This position is inside the title and away from the card's other buttons.
  await title.tap({ position: { x: 60, y: 30 } });
}
