/** Asks the learner from time to time to rate the app in the app store. */
import { appStore } from '../../platform/app_store';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { LocalSettings } from './local_settings';

const DAY = 86_400_000;

/** Minimum number of days since the last request for a store review. The index is the number of earlier requests. */
const minimumDays = [0, 10, 60, 365];

/** Settings that record the first three requests for a store review. Later requests aren't counted. */
const marks = [LocalSettings.showedReview, LocalSettings.showedReview2, LocalSettings.showedReview3];

export function shouldAskReview(requests: number, lastRequest: number, now: number): boolean {
  // The last request is in the future if the device's clock was wrong.
  return Math.floor(Math.abs(now - lastRequest) / DAY) >= (minimumDays[requests] ?? 0);
}

/** Call this after a success, such as a good quiz result, when learners are likely to be pleased with the app. */
export async function askReviewIfAvailable(store = appStore(), now = Date.now()): Promise<void> {
  const requests = marks.filter(mark => mark.value).length;
  if (!store || !shouldAskReview(requests, LocalSettings.showedReviewTime.value, now)) return;
  let step = 'checking review availability';
  try {
    if (!(await store.isReviewAvailable())) return;
    step = 'requesting review';
    await store.requestReview();
    const mark = marks[requests];
    if (mark) mark.change(true);
    LocalSettings.showedReviewTime.change(now);
  } catch (error) {
    const message = `LessonQuiz.endQuiz error while ${step}`;
    LOG.severe(message, error);
    reportError(error, message);
  }
}
