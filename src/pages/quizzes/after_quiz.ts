import { askReviewIfAvailable } from '../../backend/settings/review';
import { dailyActivities, quizActivities } from '../../backend/state/notifiers';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { PASSING_SCORE } from '../../lessons/lesson_entry';
import { celebrateStreak } from './celebrate_streak';

/** Shows the learner's streak after a finished quiz. After a good score, also asks for a review in the app store. */
export function afterQuiz(texts: AppLocalizations, score: number, day: Date): void {
  const quizCount = quizActivities.models.length + dailyActivities.models.length;
  if (quizCount > 2 && score >= PASSING_SCORE) void askReviewIfAvailable();
  celebrateStreak(texts, day);
}
