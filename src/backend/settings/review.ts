/** Now and then asks the learner to rate the app in its store. */
import { appStore } from '../../platform/app_store';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { LocalSettings } from './local_settings';

const DAY = 86_400_000;

/** The days that must have passed since the last request, by how many there were. */
const pauses = [0, 10, 60, 365];

/** One for each request that was made; those after the third aren't counted. */
const marks = [LocalSettings.showedReview, LocalSettings.showedReview2, LocalSettings.showedReview3];

export function shouldAskReview(requests: number, lastRequest: number, now: number): boolean {
  return Math.floor((now - lastRequest) / DAY) >= (pauses[requests] ?? 0);
}

/** Call it at a moment when the learner may be pleased. */
export async function askReviewIfAvailable(store = appStore(), now = Date.now()): Promise<void> {
  const requests = marks.filter(mark => mark.value).length;
  if (!store || !shouldAskReview(requests, LocalSettings.showedReviewTime.value, now)) return;
  let step = 'checking review availability';
  try {
    if (!(await store.isReviewAvailable())) return;
    step = 'requesting review';
    await store.requestReview();
    const mark = marks[requests];
    if (mark) mark.value = true;
    LocalSettings.showedReviewTime.value = now;
  } catch (error) {
    const message = `LessonQuiz.endQuiz error while ${step}`;
    LOG.severe(message, error);
    reportError(error, message);
  }
}
