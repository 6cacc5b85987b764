/** Measures how fast a quiz reacts on a mid-range phone, to an answer and to the button for the next question. */
import { lessonCard, tapCard } from '../../browser/lesson_card';
import type { BenchFigure } from '../figure';
import { median, onPhone, timeUntilDrawn, waitUntilIdle } from '../slow_phone';

const QUESTIONS = 9;

export function bench(): Promise<BenchFigure[]> {
  return onPhone(async (page, slowDown) => {
    await tapCard(page, 'minorPentatonic');
    await lessonCard(page, 'minorPentatonic').getByRole('button', { name: 'Visual challenge' }).tap();
    await page.getByRole('button', { name: 'Practice', exact: true }).tap();
    await page.getByRole('button', { name: 'Practice', exact: true }).last().tap();
    // Resolved anew at each use, so it finds the answers of the current question. The taps take
    // the first visible one, whether it is right or wrong.
    const answer = page.locator('section [role=button]:has([data-fits]):visible');
    await answer.first().waitFor();

    await slowDown();
    const verdicts: number[] = [];
    const questions: number[] = [];
    for (let question = 0; question < QUESTIONS; question++) {
      await waitUntilIdle(page);
      // The timer must be running before the tap, and its result is awaited only after it.
      const verdict = timeUntilDrawn(page);
      await answer.first().tap();
      verdicts.push(await verdict);
      await waitUntilIdle(page);
      const next = page.getByRole('button', { name: 'Next', exact: true });
      // Goes on without a time for the next question when the button is disabled. The turn still
      // counts towards the nine, so `questions` can hold fewer values than `verdicts`, which gets
      // one in each turn.
      if (!(await next.isEnabled())) continue;
      const picture = timeUntilDrawn(page);
      // Besides being measured, this tap brings up the question that the next turn answers.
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
