/** Which days a page of the calendar shows, and how strongly each is coloured. Days are numbers of `dayNumber`. */

import { dayNumber, weekdayOf } from '../../utils/calendar';

/** Counts months through the years. */
export const monthOf = (date: Date) => date.getFullYear() * 12 + date.getMonth();

export const firstOfMonth = (month: number) => new Date(Math.floor(month / 12), month % 12);

const WEEKS = 6;

/** Days from the Monday on or before the first of the month, enough for the longest month. */
export function daysAround(month: number): readonly number[] {
  const first = dayNumber(firstOfMonth(month));
  return Array.from({ length: 7 * WEEKS }, (_, index) => first - weekdayOf(first) + index);
}

/** So many activities on a day are full colour, unless another day in view has more. */
const MANY = 5;

/** The colour of each day between nothing done, 0, and as much as on the busiest day, 1. The first activity counts most. */
export function heatOf(
  days: readonly number[],
  activityCounts: ReadonlyMap<number, number>,
): readonly number[] {
  const counts = days.map(day => activityCounts.get(day) ?? 0);
  const most = Math.max(MANY, ...counts);
  return counts.map(count => (count === 0 ? 0 : 0.5 + (0.5 * Math.log(count)) / Math.log(most)));
}
