import { LessonStatus } from '../../backend/model/lesson_status';
import { lessonStatuses } from '../../backend/state/notifiers';
import type { Lesson } from '../../lessons/lesson';
import type { QuizType } from '../../quizzes/quiz_type';

export const statusOf = (lesson: Lesson) => lessonStatuses.models.find(status => status.lesson === lesson);

/** Adds chapters to the record of the chapters that the learner has read. */
export function saveChapters(lesson: Lesson, read: ReadonlySet<string>): void {
  const done = statusOf(lesson)?.doneChapters;
  if (done && [...read].every(id => done.has(id))) return;
  void lessonStatuses.save(new LessonStatus(lesson, { doneChapters: new Set(read) }));
}

export function saveRecap(lesson: Lesson): void {
  if (!statusOf(lesson)?.recapDone) void lessonStatuses.save(new LessonStatus(lesson, { recapDone: true }));
}

/** Saves the score of a quiz if it is the best score so far. The first score is always saved, even if it is 0. */
export function saveScore(lesson: Lesson, quizType: QuizType, score: number): void {
  const best = statusOf(lesson)?.quizScore(quizType) ?? -1;
  if (score > best)
    void lessonStatuses.save(new LessonStatus(lesson, { [`${quizType.memberName}QuizScore`]: score }));
}
