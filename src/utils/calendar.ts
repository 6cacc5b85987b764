/** Functions for calendar days in the learner's time zone. */

import { modulo } from './modulo';

const padded = (value: number, digits: number) => String(value).padStart(digits, '0');

/** Formats the local date as "2025-03-07". */
export function dayText(date: Date): string {
  return `${padded(date.getFullYear(), 4)}-${padded(date.getMonth() + 1, 2)}-${padded(date.getDate(), 2)}`;
}

/** Converts "2025-03-07" to midnight of that day in local time. Without "T00:00", `Date` would use UTC. */
export function dayFromText(text: string): Date {
  return new Date(`${text}T00:00`);
}

export function startOfDay(date: Date): Date {
  return new Date(date.getFullYear(), date.getMonth(), date.getDate());
}

export function isSameDay(a: Date, b: Date): boolean {
  return +startOfDay(a) === +startOfDay(b);
}

const DAY_MS = 86_400_000;

/** Returns the number of days from 1970-01-01 to the local date. Consecutive dates have consecutive numbers. */
export function dayNumber(date: Date): number {
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY_MS;
}

/**
 * Returns a faster version of `dayNumber` for long lists of timestamps. It reuses the last result while timestamps
 * belong to the same day, because time zone conversions are slow.
 */
export function dayNumberer(): (timestamp: number) => number {
  let [start, end, number] = [0, 0, 0];
  return timestamp => {
    if (!(timestamp >= start && timestamp < end)) {
      number = dayNumber(new Date(timestamp));
      [start, end] = [+dayOfNumber(number), +dayOfNumber(number + 1)];
    }
    return number;
  };
}

/** Returns the weekday of a day number, from 0 for Monday to 6 for Sunday. */
export const weekdayOf = (day: number) => modulo(day + 3, 7);

/** Converts a day number, as returned by `dayNumber`, to midnight of that day in local time. */
export function dayOfNumber(number: number): Date {
  const day = new Date(number * DAY_MS);
  return new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate());
}
