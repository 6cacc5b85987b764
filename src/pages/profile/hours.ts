import type { Activity } from '../../backend/model/activities_by_day';
import { groupBy } from '../../utils/group_by';

const HOUR_MS = 3_600_000;

/** The activities of a day, newest first, each under the end of the hour of the clock in which it was done. */
export function hoursOf(activities: readonly Activity[]): ReadonlyMap<number, readonly Activity[]> {
  const newestFirst = activities.toSorted((a, b) => b.timestamp - a.timestamp);
  return groupBy(newestFirst, ({ timestamp }) => {
    const time = new Date(timestamp);
    // Minutes are taken off, not set to 0: when clocks are turned back an hour comes twice.
    return timestamp - (time.getMinutes() * 60 + time.getSeconds()) * 1000 - time.getMilliseconds() + HOUR_MS;
  });
}
