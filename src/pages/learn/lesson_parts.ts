import type { LessonStatus } from '../../backend/model/lesson_status';
import type { AppLocalizations } from '../../l10n/app_localizations';
import type { Lesson } from '../../lessons/lesson';

/** Data that a lesson card needs to show the learner's progress in the chapters, the recap and the quizzes. */
export interface LessonPartsProps {
  lesson: Lesson;
  status: LessonStatus | undefined;
  /** For each chapter, true if the learner has read it. */
  doneChapters: readonly boolean[];
  /** True if the learner has chosen to read recaps instead of chapters. */
  fastLearner: boolean;
}

/** Returns true if the recap has been read, false if it is the next step, undefined if chapters are still unread. */
export function recapState({ status, doneChapters, fastLearner }: LessonPartsProps): boolean | undefined {
  if (status?.recapDone) return true;
  return fastLearner || !doneChapters.includes(false) ? false : undefined;
}

/** Returns the name of the recap for screen readers, such as "Recap" or "Recap: Done". */
export function recapName(isDone: boolean, fastLearner: boolean, texts: AppLocalizations): string {
  const name = fastLearner ? texts.pageLessonSummary : texts.pageLessonRecap;
  return isDone ? texts.labelAndValue(name, texts.done) : name;
}
