import type { LessonStatus } from '../../backend/model/lesson_status';
import type { Lesson } from '../../lessons/lesson';

/** What a card shows of a lesson's parts: its chapters, its recap and its quizzes. */
export interface LessonPartsProps {
  lesson: Lesson;
  status: LessonStatus | undefined;
  /** For each chapter whether it was read. */
  doneChapters: readonly boolean[];
  /** Fast learners start with the recap. */
  fastLearner: boolean;
}

/** Whether the recap is read; none while it is out of reach. */
export function recapState({ status, doneChapters, fastLearner }: LessonPartsProps): boolean | undefined {
  if (status?.recapDone) return true;
  return fastLearner || !doneChapters.includes(false) ? false : undefined;
}
