import { expect, it } from 'vitest';
import { dayFromText, dayText } from '../../utils/calendar';
import { DailyActivity } from './daily_activity';
import { getDailyStreak } from './daily_streak';

const march = '03-04 03-05 03-07 03-09 03-11 03-14';
const marchRests = '03-06 03-08 03-12 03-13';

it.each([
  ['nothing done', '', '03-14', [0, 0], ''],
  ['done yesterday', '03-13', '03-14', [1, 1], ''],
  ['a third missed day ends it, the new week begins with two more', march, '03-15', [2, 4], marchRests],
  ['it shows until the day after', march, '03-16', [0, 4], marchRests],
  ['four days missed around a Sunday', '03-08 03-13', '03-13', [2, 2], '03-09 03-10 03-11 03-12'],
  ['three of them before it', '03-07 03-13', '03-13', [1, 1], ''],
  ['a whole week', '03-04 03-11', '03-11', [1, 1], ''],
  ['across the change to summer time', '03-29 03-30 03-31 04-01', '04-02', [4, 4], ''],
])('%s', (_, days, today, [current, longest], rests) => {
  const toDay = (text: string) => dayFromText(`2024-${text}`);
  const daily = days
    .split(' ')
    .filter(Boolean)
    .map(day => new DailyActivity(toDay(day), new Set(), new Set(), 10, 50, 60, 0));
  const streak = getDailyStreak([], daily, toDay(today));
  expect([streak.current, streak.longest]).toEqual([current, longest]);
  expect(streak.restDays.map(day => dayText(day).slice(5)).join(' ')).toBe(rests);
});
