import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BrowserReminders } from './reminders_browser';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 2, 7, 18, 29) }));
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const reminder = { hour: 18, minute: 30, title: 'Guitar Time', body: 'Pick it up!' };
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

test('the reminder appears once a day while the page is open, until the reminder is cancelled', async () => {
  const show = vi.fn(async () => {});
  const reminders = new BrowserReminders(show);
  // Schedules two reminders without waiting in between. Only the second reminder must appear.
  await Promise.all([reminders.schedule({ ...reminder, minute: 45 }), reminders.schedule(reminder)]);

  await vi.advanceTimersByTimeAsync(MINUTE - 1);
  expect(show).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(show).toHaveBeenCalledExactlyOnceWith(reminder);
  await vi.advanceTimersByTimeAsync(2 * DAY);
  expect(show).toHaveBeenCalledTimes(3);

  await reminders.cancel();
  await vi.advanceTimersByTimeAsync(2 * DAY);
  expect(show).toHaveBeenCalledTimes(3);
});

test('after a flight, the reminder appears at the same time of day in the new time zone', async () => {
  vi.stubEnv('TZ', 'Asia/Tokyo');
  vi.setSystemTime(new Date('2026-03-07T18:00+09:00'));
  const show = vi.fn(async () => {});
  await new BrowserReminders(show).schedule(reminder);
  vi.stubEnv('TZ', 'America/Los_Angeles');
  vi.setSystemTime(new Date('2026-03-07T18:29-08:00'));
  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  expect(show).toHaveBeenCalledOnce();
});

test('after the device slept through a reminder, the next reminder appears at the usual time', async () => {
  const show = vi.fn(async () => {});
  await new BrowserReminders(show).schedule(reminder);
  vi.setSystemTime(new Date(2026, 2, 8, 7, 0));
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(show).not.toHaveBeenCalled();
  vi.setSystemTime(new Date(2026, 2, 8, 18, 29));
  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  expect(show).toHaveBeenCalledOnce();
});
