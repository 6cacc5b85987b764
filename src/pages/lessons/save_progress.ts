import { LessonStatus } from '../../backend/model/lesson_status';
import { lessonStatuses } from '../../backend/state/notifiers';
import type { Lesson } from '../../lessons/lesson';

const statusOf = (lesson: Lesson) => lessonStatuses.models.find(status => status.lesson === lesson);

/** The chapters are added to those read before. */
export function saveChapters(lesson: Lesson, read: ReadonlySet<string>): void {
  const done = statusOf(lesson)?.doneChapters;
  if (done && [...read].every(id => done.has(id))) return;
  save(lesson, new LessonStatus(lesson, { doneChapters: new Set(read) }));
}

export function saveRecap(lesson: Lesson): void {
  if (!statusOf(lesson)?.recapDone) save(lesson, new LessonStatus(lesson, { recapDone: true }));
}

/** Saves of one lesson wait for each other, since each is merged into what the one before left. */
const saving = new Map<Lesson, Promise<unknown>>();

function save(lesson: Lesson, status: LessonStatus): void {
  const turn = (saving.get(lesson) ?? Promise.resolve()).then(() => lessonStatuses.save(status));
  saving.set(
    lesson,
    turn.catch(() => {}),
  );
}
