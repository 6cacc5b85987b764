/** Days as the learner's own calendar has them. */

import { modulo } from './modulo';

const padded = (value: number, digits: number) => String(value).padStart(digits, '0');

/** The local day as "2025-03-07". */
export function dayText(date: Date): string {
  return `${padded(date.getFullYear(), 4)}-${padded(date.getMonth() + 1, 2)}-${padded(date.getDate(), 2)}`;
}

/** Midnight, here, of the day that a text such as "2025-03-07" names. Without a time it would be London's. */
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

/** Numbers the days of the calendar one by one, however long clock changes make them. */
export function dayNumber(date: Date): number {
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY_MS;
}

/**
 * Numbers the days of many instants. What an instant's day is takes long to find out, so it is asked once for those
 * of one day that follow each other.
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

/** From 0 for Monday to 6 for Sunday. */
export const weekdayOf = (day: number) => modulo(day + 3, 7);

/** Midnight, here, of the day with that number. */
export function dayOfNumber(number: number): Date {
  const day = new Date(number * DAY_MS);
  return new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate());
}
