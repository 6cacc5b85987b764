import { LessonStatus } from '../../backend/model/lesson_status';
import { lessonStatuses } from '../../backend/state/notifiers';
import type { Lesson } from '../../lessons/lesson';
import type { QuizType } from '../../quizzes/quiz_type';

export const statusOf = (lesson: Lesson) => lessonStatuses.models.find(status => status.lesson === lesson);

/** The chapters are added to those read before. */
export function saveChapters(lesson: Lesson, read: ReadonlySet<string>): void {
  const done = statusOf(lesson)?.doneChapters;
  if (done && [...read].every(id => done.has(id))) return;
  save(lesson, new LessonStatus(lesson, { doneChapters: new Set(read) }));
}

export function saveRecap(lesson: Lesson): void {
  if (!statusOf(lesson)?.recapDone) save(lesson, new LessonStatus(lesson, { recapDone: true }));
}

/** The first score counts as well as a better one, 0 included. */
export function saveScore(lesson: Lesson, quizType: QuizType, score: number): void {
  const best = statusOf(lesson)?.quizScore(quizType) ?? -1;
  if (score > best) save(lesson, new LessonStatus(lesson, { [`${quizType.memberName}QuizScore`]: score }));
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
