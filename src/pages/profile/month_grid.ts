/** Selects the days on each page of the activity calendar, and their colours. Days are numbers from `dayNumber`. */

import { dayNumber, weekdayOf } from '../../utils/calendar';

/** Converts a date to a month number, which increases by 1 each month: December 2024 → 24299, January 2025 → 24300. */
export const monthOf = (date: Date) => date.getFullYear() * 12 + date.getMonth();

export const firstOfMonth = (month: number) => new Date(Math.floor(month / 12), month % 12);

const WEEKS = 6;

/** Returns the days on the calendar page of a month: six weeks from the Monday on or before the first of the month. */
export function daysOnMonthPage(month: number): readonly number[] {
  const first = dayNumber(firstOfMonth(month));
  return Array.from({ length: 7 * WEEKS }, (_, index) => first - weekdayOf(first) + index);
}

/** Minimum number of activities on a day for the strongest colour in the activity calendar. */
const FULL_COLOUR_COUNT = 5;

/** Returns how strong the colour of each day is: 0 without activities, 0.5 for one activity, 1 for the busiest day. */
export function colourStrengths(
  days: readonly number[],
  activityCounts: ReadonlyMap<number, number>,
): readonly number[] {
  const counts = days.map(day => activityCounts.get(day) ?? 0);
  const most = Math.max(FULL_COLOUR_COUNT, ...counts);
  return counts.map(count => (count === 0 ? 0 : 0.5 + (0.5 * Math.log(count)) / Math.log(most)));
}
