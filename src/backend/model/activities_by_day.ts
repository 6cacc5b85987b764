import { dayNumber, dayNumberer } from '../../utils/calendar';
import type { DailyActivity } from './daily_activity';
import type { QuizActivity } from './quiz_activity';

export type Activity = QuizActivity | DailyActivity;

/** What the learner did on each day that has something, by the day's number. Quizzes come before the daily challenge. */
export type ActivitiesByDay = ReadonlyMap<number, readonly Activity[]>;

export function activitiesByDay(
  quizzes: readonly QuizActivity[],
  dailyChallenges: readonly DailyActivity[],
): ActivitiesByDay {
  const days = new Map<number, Activity[]>();
  const add = (day: number, activity: Activity) => {
    const others = days.get(day);
    if (others) others.push(activity);
    else days.set(day, [activity]);
  };
  const dayOf = dayNumberer();
  for (const quiz of quizzes) add(dayOf(quiz.timestamp), quiz);
  for (const challenge of dailyChallenges) add(dayNumber(challenge.date), challenge);
  return days;
}
