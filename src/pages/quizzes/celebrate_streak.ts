import { activitiesByDay } from '../../backend/model/activities_by_day';
import { getDailyStreak } from '../../backend/model/daily_streak';
import { dailyActivities, quizActivities } from '../../backend/state/notifiers';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { reminders } from '../../platform/reminders';
import { dayNumber } from '../../utils/calendar';
import { NotificationHandler } from '../reminder/notification_handler';
import { showCurrentStreakOverlay } from './overlays/streak_overlays';

/** Shows the learner's streak after the first quiz of a day. */
export function celebrateStreak(texts: AppLocalizations, day: Date): void {
  // Shows nothing while past activities are still loading, because the calculated streak would be too short.
  if (!quizActivities.loaded.value || !dailyActivities.loaded.value) return;
  const [quizzes, dailyChallenges] = [quizActivities.models, dailyActivities.models];
  const days = activitiesByDay(quizzes, dailyChallenges);
  if (days.get(dayNumber(day))?.length !== 1) return;
  const { current, longest } = getDailyStreak(days.keys(), day);
  showCurrentStreakOverlay({
    currentStreak: current,
    recordStreak: longest,
    challengeCount: quizzes.filter(quiz => quiz.isChallenge).length,
    dailyChallengeCount: dailyChallenges.length,
    // Offers the daily reminder only if reminders also appear while the app is closed.
    pickReminderTime: reminders()?.whileClosed
      ? () => void NotificationHandler.pickNotificationTime(texts)
      : undefined,
  });
}
