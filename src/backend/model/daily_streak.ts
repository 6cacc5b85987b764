import { dayNumber, weekdayOf } from '../../utils/calendar';

/** The learner's streaks. Days are given as the numbers that `dayNumber` returns. */
export interface StreakInfo {
  /** Number of active days in the current streak. 0 if the learner was active neither today nor yesterday. */
  current: number;
  longest: number;
  /** Days without practice that didn't break a streak. */
  restDays: ReadonlySet<number>;
}

/** Number of days that the learner may miss each week, Monday to Sunday, without breaking a streak. */
const REST_DAYS_PER_WEEK = 2;

/** Computes the streaks of a learner who was active on the given days. */
export function getDailyStreak(activeDays: Iterable<number>, today: Date): StreakInfo {
  const days = [...activeDays].sort((a, b) => a - b);
  const rests: number[] = [];
  let run = 0;
  let current = 0;
  let longest = 0;
  /** Number of rest days in the week being processed: missed days that don't break the streak. */
  let usedRestDays = 0;

  for (const [index, day] of days.entries()) {
    const before = days[index - 1] ?? day - 1;
    const monday = day - weekdayOf(day);
    const isNewWeek = before < monday;
    const missed = Array.from({ length: day - before - 1 }, (_, after) => before + 1 + after);
    const missedThisWeek = missed.filter(other => other >= monday).length;
    const restsEarlier = isNewWeek ? usedRestDays + missed.length - missedThisWeek : 0;
    const restsThisWeek = (isNewWeek ? 0 : usedRestDays) + missedThisWeek;

    if (restsEarlier <= REST_DAYS_PER_WEEK && restsThisWeek <= REST_DAYS_PER_WEEK) {
      run++;
      usedRestDays = restsThisWeek;
      rests.push(...missed);
    } else {
      run = 1;
      if (isNewWeek) usedRestDays = 0;
    }
    longest = Math.max(longest, run);
    // After a flight to the west, the last active day can be tomorrow. Ignores later days, which were saved while the
    // device's clock was wrong.
    if (Math.abs(day - dayNumber(today)) <= 1) current = run;
  }
  return { current, longest, restDays: new Set(rests) };
}
