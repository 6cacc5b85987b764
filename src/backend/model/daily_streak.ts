import { dayNumber, weekdayOf } from '../../utils/calendar';

/** Days are numbers of `dayNumber`. */
export interface StreakInfo {
  /** Days in a row with a quiz or a daily challenge, up to today or yesterday. Rest days don't count. */
  current: number;
  longest: number;
  /** Missed days that broke no streak. */
  restDays: ReadonlySet<number>;
}

/** How many days of a week, from Monday to Sunday, the learner may miss. */
const RESTS = 2;

/** The streak of somebody who did something on the days with these numbers. */
export function getDailyStreak(activeDays: Iterable<number>, today: Date): StreakInfo {
  const days = [...activeDays].sort((a, b) => a - b);
  const rests: number[] = [];
  let run = 0;
  let longest = 0;
  /** Rest days already taken in the week of the day before. */
  let rested = 0;

  for (const [index, day] of days.entries()) {
    const before = days[index - 1] ?? day - 1;
    const monday = day - weekdayOf(day);
    const isNewWeek = before < monday;
    const missed = Array.from({ length: day - before - 1 }, (_, after) => before + 1 + after);
    const missedThisWeek = missed.filter(other => other >= monday).length;
    const restsEarlier = isNewWeek ? rested + missed.length - missedThisWeek : 0;
    const restsThisWeek = (isNewWeek ? 0 : rested) + missedThisWeek;

    if (restsEarlier <= RESTS && restsThisWeek <= RESTS) {
      run++;
      rested = restsThisWeek;
      rests.push(...missed);
    } else {
      run = 1;
      if (isNewWeek) rested = 0;
    }
    longest = Math.max(longest, run);
  }
  const last = days.at(-1);
  const isAlive = last !== undefined && dayNumber(today) - last <= 1;
  return { current: isAlive ? run : 0, longest, restDays: new Set(rests) };
}
