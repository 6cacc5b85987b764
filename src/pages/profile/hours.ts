import type { Activity } from '../../backend/model/activities_by_day';
import { groupBy } from '../../utils/group_by';

const HOUR_MS = 3_600_000;

/**
 * Groups the activities of a day by hour, newest first. The key of each group is the time at which the hour ends:
 * activities at 10:05 and 10:50 have the key 11:00.
 */
export function hoursOf(activities: readonly Activity[]): ReadonlyMap<number, readonly Activity[]> {
  const newestFirst = activities.toSorted((a, b) => b.timestamp - a.timestamp);
  return groupBy(newestFirst, ({ timestamp }) => {
    const time = new Date(timestamp);
    // Subtracts the minutes, because `setMinutes(0)` may select the wrong hour when clocks are set back.
    return timestamp - (time.getMinutes() * 60 + time.getSeconds()) * 1000 - time.getMilliseconds() + HOUR_MS;
  });
}
