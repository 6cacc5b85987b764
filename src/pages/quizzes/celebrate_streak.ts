import { getDailyStreak } from '../../backend/model/daily_streak';
import { dailyActivities, quizActivities } from '../../backend/state/notifiers';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { reminders } from '../../platform/reminders';
import { showCurrentStreakOverlay } from '../../widgets/alerts/streak_overlays';
import { NotificationHandler } from '../reminder/notification_handler';

/** Shows the learner's streak after the first quiz of the day. */
export function celebrateStreak(texts: AppLocalizations, today = new Date()): void {
  const [quizzes, dailyChallenges] = [quizActivities.models, dailyActivities.models];
  const doneToday = [...quizzes, ...dailyChallenges].filter(activity => activity.isOnDay(today));
  if (doneToday.length !== 1) return;
  const { current, longest } = getDailyStreak(quizzes, dailyChallenges, today);
  showCurrentStreakOverlay({
    currentStreak: current,
    recordStreak: longest,
    challengeCount: quizzes.filter(quiz => quiz.isChallenge).length,
    dailyChallengeCount: dailyChallenges.length,
    pickReminderTime: reminders() && (() => void NotificationHandler.pickNotificationTime(texts)),
  });
}
