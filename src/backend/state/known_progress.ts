import { LOG } from '../../platform/logger';
import { LessonStatus } from '../model/lesson_status';
import { LocalSettings } from '../settings/local_settings';
import { lessonStatuses } from './notifiers';

/**
 * Shows a saved copy of the learner's progress until the database is open, and updates the copy when the progress
 * changes. The copy is part of the settings, which load before the first page appears.
 */
export function cacheProgress(): void {
  const { knownProgress } = LocalSettings;
  try {
    const stored = { synced: true, deleted: false, created: 0, updated: 0 };
    const rows: Record<string, unknown>[] = JSON.parse(knownProgress.value || '[]');
    const statuses = rows.map(row => LessonStatus.modelSchema.load(row, stored));
    lessonStatuses.value = statuses.filter(status => status !== undefined);
  } catch (error) {
    LOG.warning('Failed to read the cached progress', error);
  }
  lessonStatuses.listen(statuses => knownProgress.change(`[${statuses}]`));
}
