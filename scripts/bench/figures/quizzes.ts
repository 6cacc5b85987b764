/** How fast a quiz answers on a middling phone: from a tap on an answer to its verdict, and to the next question. */
import { lessonCard, tapCard } from '../../browser/lesson_card';
import type { BenchFigure } from '../figure';
import { comeToRest, median, onPhone, timeToPicture } from '../slow_phone';

const QUESTIONS = 9;

export function bench(): Promise<BenchFigure[]> {
  return onPhone(async (page, slowDown) => {
    await tapCard(page, 'minorPentatonic');
    await lessonCard(page, 'minorPentatonic').getByRole('button', { name: 'Visual challenge' }).tap();
    await page.getByRole('button', { name: 'Practice', exact: true }).tap();
    await page.getByRole('button', { name: 'Practice', exact: true }).last().tap();
    const answer = page.locator('section [role=button]:has([data-fits]):visible');
    await answer.first().waitFor();

    await slowDown();
    const verdicts: number[] = [];
    const questions: number[] = [];
    for (let question = 0; question < QUESTIONS; question++) {
      await comeToRest(page);
      const verdict = timeToPicture(page);
      await answer.first().tap();
      verdicts.push(await verdict);
      await comeToRest(page);
      const next = page.getByRole('button', { name: 'Next', exact: true });
      if (!(await next.isEnabled())) continue;
      const picture = timeToPicture(page);
      await next.tap();
      questions.push(await picture);
    }
    return [
      { name: 'tap on an answer to its verdict', value: median(verdicts), unit: 'ms', budget: 100 },
      {
        name: 'press to the first picture of the next question',
        value: median(questions),
        unit: 'ms',
        budget: 100,
      },
    ];
  });
}
