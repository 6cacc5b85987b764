import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { DailyActivity } from '../../backend/model/daily_activity';
import { LessonStatus } from '../../backend/model/lesson_status';
import { QuizActivity } from '../../backend/model/quiz_activity';
import { Lesson } from '../../lessons/lesson';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizType } from '../../quizzes/quiz_type';
import { dayFromText, dayOfNumber, dayText } from '../../utils/calendar';
import { hoursOf } from './hours';
import { isVersionNewer } from './is_version_newer';
import { colourStrengths, daysOnMonthPage, monthOf } from './month_grid';
import { quizScores } from './quiz_scores';

beforeAll(() => void vi.stubEnv('TZ', 'Asia/Kolkata'));
afterAll(() => void vi.unstubAllEnvs());

it.each([
  ['1.8.0', '', true],
  ['1.10.0', '1.9.0', true],
  ['1.9.0', '1.10.0', false],
  ['2.0', '1.9', true],
  ['1.9', '2.0', false],
  ['1.6.3', '1.6.0', false],
  ['1.7', '1', false],
  ['1.7-beta', '1.6', false],
])(
  'version %s has news for a learner who last read the changelog in version "%s": %s',
  (version, lastSeen, isNewer) => {
    expect(isVersionNewer(version, lastSeen)).toBe(isNewer);
  },
);

it.each([
  ['2024-04', '2024-04-01', '2024-05-12'],
  ['2024-09', '2024-08-26', '2024-10-06'],
  ['2025-01', '2024-12-30', '2025-02-09'],
  ['2024-12', '2024-11-25', '2025-01-05'],
])('the calendar page for %s shows the days from Monday %s to Sunday %s', (month, first, last) => {
  const days = daysOnMonthPage(monthOf(dayFromText(`${month}-01`))).map(day => dayText(dayOfNumber(day)));
  expect([days[0], days.at(-1), days.length]).toEqual([first, last, 42]);
});

it('the calendar gives days with more activities a stronger colour', () => {
  const strengths = (...counts: number[]) =>
    colourStrengths([...counts.keys()], new Map(counts.entries())).map(part => Number(part.toFixed(2)));
  expect(strengths(0, 1, 2, 5)).toEqual([0, 0.5, 0.72, 1]);
  expect(strengths(1, 5, 12)).toEqual([0.5, 0.82, 1]);
});

it('the profile adds up the best scores of all lessons, separately for each type of quiz', () => {
  const scores = quizScores([
    new LessonStatus(Lesson.noteNames, { theoryQuizScore: 80, visualQuizScore: 100 }),
    new LessonStatus(Lesson.standardTuning, { theoryQuizScore: 30 }),
  ]);
  const { theory, visual, audio } = QuizType;
  const lessonsWith = (type: QuizType) =>
    Lesson.values.filter(lesson => lesson.quizTypes.includes(type)).length;
  expect([theory, visual, audio].map(type => scores.get(type))).toEqual([
    { score: 110, maxScore: 100 * lessonsWith(theory) },
    { score: 100, maxScore: 100 * lessonsWith(visual) },
    { score: 0, maxScore: 100 * lessonsWith(audio) },
  ]);
});

it('activities are grouped by hour, even in a time zone that differs from UTC by half an hour', () => {
  const at = (time: string) => +new Date(`2025-03-07T${time}`);
  const quizAt = (time: string) =>
    new QuizActivity(Lesson.noteNames, QuizType.theory, QuizDifficulty.easy, 10, true, 50, 60, at(time));
  const daily = new DailyActivity(dayFromText('2025-03-07'), new Set(), new Set(), 10, 50, 60, at('10:50'));
  const quizzes = ['09:10', '10:00', '10:50', '23:59'].map(quizAt);
  const hours = [...hoursOf([...quizzes, daily])].map(([end, activities]) => [
    new Date(end).toTimeString().slice(0, 5),
    activities.map(activity => (activity === daily ? 'daily' : quizzes.indexOf(activity as QuizActivity))),
  ]);
  expect(hours).toEqual([
    ['00:00', [3]],
    ['11:00', [2, 'daily', 1]],
    ['10:00', [0]],
  ]);
});
