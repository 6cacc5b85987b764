import type { Page } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { tapCard } from '../scripts/browser/lesson_card';
import { openAsLearner } from '../scripts/browser/open_as_learner';
import { Lesson } from '../src/lessons/lesson';
import { content } from '../src/lessons/scales/minor_pentatonic';
import { generateDailyQuestions } from '../src/pages/daily/daily_challenge';
import { DailyBalance } from '../src/quizzes/daily_balance';
import { drawQuestions } from '../src/quizzes/draw_questions';
import { QuizType } from '../src/quizzes/quiz_type';
import { openBrowser } from './browser';
import { giveAnswer, takeChallenge, waitForScore } from './challenge';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Returns the right answers of the daily challenge for the day that starts at `midnight`. */
function answersOf(midnight: Date): readonly string[] {
  const { minorPentatonic } = Lesson;
  const slots = generateDailyQuestions(
    DailyBalance.balanced,
    +midnight,
    [{ lesson: minorPentatonic, quizScore: type => (type === QuizType.visual ? 3 : undefined) }],
    10,
    new Set([QuizType.visual]),
    new Set([minorPentatonic.theme]),
  );
  const make = content.visualQuiz;
  const questions = make
    ? drawQuestions(
        slots.map(({ difficulty }) => ({ make, difficulty })),
        +midnight,
      )
    : [];
  return questions.map(({ choices }) => `${choices.find(choice => choice.correct)?.text}`);
}

test('daily challenges on consecutive days count as a streak', async () => {
  const context = await openBrowser({ reducedMotion: 'reduce' });
  await context.clock.install({ time: new Date(2026, 2, 7, 18) });
  const page = await context.newPage();
  await openAsLearner(page, inject('builtApp'));
  await tapCard(page, 'minorPentatonic');
  await takeChallenge(page, [true, false, false, false]);
  await page.reload();

  await page.getByRole('button', { name: 'Profile' }).tap();
  await button(page, 'Daily challenge').last().tap();
  await page.getByText('Choose at least one quiz type').waitFor();
  await button(page, 'Visual').tap();
  await button(page, 'Scales').tap();
  await page.getByRole('slider', { name: 'Question count' }).press('Home');
  await page.clock.fastForward('24:00:00');
  await button(page, 'Daily challenge').last().tap();
  const today = answersOf(new Date(2026, 2, 8));
  const give = async (answers: readonly string[]) => {
    for (const answer of answers) {
      await giveAnswer(page, answer);
      // Advances the clock, because the app shows "Right answer!" for a moment before the next question.
      await page.clock.runFor(1000);
    }
  };
  await give(today);
  await page.getByRole('heading', { name: 'Daily challenge complete' }).waitFor();
  await waitForScore(page, 100);
  await button(page, 'Finish').tap();
  await page.getByText('2 day streak').waitFor();
  await button(page, 'Done').press('Enter');

  await button(page, 'Daily challenge Done').tap();
  await page.getByText("You have already completed today's challenge").waitFor();
  await page.clock.fastForward('24:00:00');
  await button(page, 'Daily challenge').last().tap();
  const tomorrow = answersOf(new Date(2026, 2, 9));
  expect(tomorrow).not.toEqual(today);
  // A challenge that ends after midnight still counts for the day on which it started.
  await give(tomorrow.slice(0, 1));
  await page.clock.fastForward('08:00:00');
  await give(tomorrow.slice(1));
  await button(page, 'Finish').tap();
  await page.getByText('3 day streak').waitFor();
});
