import { getDailyStreak } from '../../backend/model/daily_streak';
import { dailyActivities, quizActivities } from '../../backend/state/notifiers';
import { showCurrentStreakOverlay } from '../../widgets/alerts/streak_overlays';

/** Shows the learner's streak after the first quiz of the day. */
export function celebrateStreak(today = new Date()): void {
  const [quizzes, dailyChallenges] = [quizActivities.models, dailyActivities.models];
  const doneToday = [...quizzes, ...dailyChallenges].filter(activity => activity.isOnDay(today));
  if (doneToday.length !== 1) return;
  const { current, longest } = getDailyStreak(quizzes, dailyChallenges, today);
  showCurrentStreakOverlay({
    currentStreak: current,
    recordStreak: longest,
    challengeCount: quizzes.filter(quiz => quiz.isChallenge).length,
    dailyChallengeCount: dailyChallenges.length,
  });
}
