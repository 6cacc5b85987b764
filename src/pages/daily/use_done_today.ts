import { useStore } from '@nanostores/react';
import { dailyActivities } from '../../backend/state/notifiers';
import { today } from '../../platform/today';

/** Returns whether the learner has finished today's daily challenge. */
export function useDoneToday(): boolean {
  const day = useStore(today);
  return useStore(dailyActivities).some(activity => activity.isOnDay(day));
}
