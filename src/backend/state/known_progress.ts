import { LOG } from '../../platform/logger';
import { LessonStatus } from '../model/lesson_status';
import { LocalSettings } from '../settings/local_settings';
import { lessonStatuses } from './notifiers';

/**
 * Keeps a copy of the learner's progress with the settings, which are there before anything is drawn: the first page
 * is right at once, and the records may come later.
 */
export function keepProgressKnown(): void {
  const { knownProgress } = LocalSettings;
  try {
    const stored = { synced: true, deleted: false, created: 0, updated: 0 };
    const rows: Record<string, unknown>[] = JSON.parse(knownProgress.value || '[]');
    const statuses = rows.map(row => LessonStatus.modelSchema.load(row, stored));
    lessonStatuses.value = statuses.filter(status => status !== undefined);
  } catch (error) {
    LOG.warning('The copy of the progress is unreadable', error);
  }
  lessonStatuses.listen(statuses => {
    knownProgress.value = `[${statuses}]`;
  });
}
