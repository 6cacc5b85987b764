import { dayNumber, dayNumberer } from '../../utils/calendar';
import { groupBy } from '../../utils/group_by';
import { DailyActivity } from './daily_activity';
import type { QuizActivity } from './quiz_activity';

export type Activity = QuizActivity | DailyActivity;

/** Activities of each day, keyed by day number. Each list contains the quizzes first, then the daily challenge. */
export type ActivitiesByDay = ReadonlyMap<number, readonly Activity[]>;

export function activitiesByDay(
  quizzes: readonly QuizActivity[],
  dailyChallenges: readonly DailyActivity[],
): ActivitiesByDay {
  const dayOf = dayNumberer();
  return groupBy<number, Activity>([...quizzes, ...dailyChallenges], activity =>
    activity instanceof DailyActivity ? dayNumber(activity.date) : dayOf(activity.timestamp),
  );
}
