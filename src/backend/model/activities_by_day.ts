import { dayNumber, dayNumberer } from '../../utils/calendar';
import { groupBy } from '../../utils/group_by';
import { DailyActivity } from './daily_activity';
import type { QuizActivity } from './quiz_activity';

export type Activity = QuizActivity | DailyActivity;

/** What the learner did on each day that has something, by the day's number. Quizzes come before the daily challenge. */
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
