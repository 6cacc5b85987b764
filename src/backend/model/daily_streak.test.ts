import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { Lesson } from '../../lessons/lesson';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizType } from '../../quizzes/quiz_type';
import { dayFromText, dayOfNumber, dayText } from '../../utils/calendar';
import { activitiesByDay } from './activities_by_day';
import { DailyActivity } from './daily_activity';
import { getDailyStreak } from './daily_streak';
import { QuizActivity } from './quiz_activity';

const march = '24-03-04 24-03-05 24-03-07 24-03-09 24-03-11 24-03-14';
const marchRests = '24-03-06 24-03-08 24-03-12 24-03-13';

// Daylight saving time starts or ends in Europe on 2024-03-31 and 2024-10-27, in Egypt at midnight on 2024-04-26, and
// in Chile at midnight on 2024-09-08.
// biome-ignore format: a table
const cases = [
  // Columns: name of the case, days with practice, today, [current streak, longest streak], rest days.
  ['no activity',                                '',                                    '24-03-14', [0, 0], ''],
  ['activity only yesterday',                    '24-03-13',                            '24-03-14', [1, 1], ''],
  ['a week with a third missed day',             march,                                 '24-03-15', [2, 4], marchRests],
  ['two days after the last activity',           march,                                 '24-03-16', [0, 4], marchRests],
  ['two missed days before and after a Sunday',  '24-03-08 24-03-13',                   '24-03-13', [2, 2], '24-03-09 24-03-10 24-03-11 24-03-12'],
  ['three missed days before a Monday',          '24-03-07 24-03-13',                   '24-03-13', [1, 1], ''],
  ['a missed week',                              '24-03-04 24-03-11',                   '24-03-11', [1, 1], ''],
  ['rest days used before a streak broke',       '24-03-04 24-03-07 24-03-09 24-03-10', '24-03-10', [2, 2], '24-03-05 24-03-06'],
  ['a day that a wrong clock put in the future', '24-03-13 24-03-14 30-01-01',          '24-03-14', [2, 2], ''],
  ['a flight to the day before',                 '24-03-13 24-03-14',                   '24-03-13', [2, 2], ''],
  ['a streak over New Year',                     '24-12-27 24-12-30 25-01-02',          '25-01-03', [3, 3], '24-12-28 24-12-29 24-12-31 25-01-01'],
  ['a streak over a leap day',                   '24-02-28 24-02-29 24-03-01',          '24-03-02', [3, 3], ''],
  ['a day with 23 hours in Europe',              '24-03-29 24-03-30 24-04-01',          '24-04-02', [3, 3], '24-03-31'],
  ['a day with 25 hours in Europe',              '24-10-25 24-10-28 24-10-29',          '24-10-30', [3, 3], '24-10-26 24-10-27'],
  ['a day without midnight in Egypt',            '24-04-25 24-04-27',                   '24-04-28', [2, 2], '24-04-26'],
  ['a day without midnight in Chile',            '24-09-06 24-09-08 24-09-09',          '24-09-10', [3, 3], '24-09-07'],
] as const;

describe.each(['Europe/Berlin', 'Africa/Cairo', 'America/Santiago', 'Pacific/Kiritimati'])('in %s', zone => {
  beforeAll(() => void vi.stubEnv('TZ', zone));
  afterAll(() => void vi.unstubAllEnvs());

  it.each(cases)('computes streak lengths and rest days for %s', (_, active, today, lengths, rests) => {
    expect(Intl.DateTimeFormat().resolvedOptions().timeZone).toBe(zone);
    const days = active.split(' ').flatMap(day => (day ? `20${day}` : []));
    const daily = days.map(day => new DailyActivity(dayFromText(day), new Set(), new Set(), 10, 50, 60, 0));
    const quizzes = days.flatMap(day => [quizAt(`${day}T00:01`), quizAt(`${day}T23:59`)]);
    const lateToday = new Date(`20${today}T23:59`);

    for (const daysDone of [activitiesByDay(quizzes, []), activitiesByDay(quizzes, daily)]) {
      const streak = getDailyStreak(daysDone.keys(), lateToday);
      expect([streak.current, streak.longest]).toEqual(lengths);
      expect(Array.from(streak.restDays, day => dayText(dayOfNumber(day)).slice(2)).join(' ')).toBe(rests);
    }
  });
});

const quizAt = (time: string) =>
  new QuizActivity(
    Lesson.noteNames,
    QuizType.theory,
    QuizDifficulty.easy,
    10,
    false,
    50,
    60,
    +new Date(time),
  );
