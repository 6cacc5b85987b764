/*
 * Lays out the parts of one lesson: a row with chapters and recap, and under it a row of quizzes
 * if the lesson has any. The stored progress and the read flags arrive as props. From them the
 * component works out whether the chapters and the recap are done, and hands the results to the
 * buttons. In expanded form, the parts are also wrapped in steps of the guided tour.
 */
import clsx from 'clsx';
import { Fragment, type ReactElement, type ReactNode } from 'react';
import type { LessonStatus } from '../../backend/model/lesson_status';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { QuizType } from '../../quizzes/quiz_type';
import { ShowcaseSteps } from '../../widgets/alerts/tour/showcase_steps';
import { LaunchLessonButton } from '../../widgets/buttons/launch_lesson_button';
import { LaunchQuizButton } from '../../widgets/buttons/launch_quiz_button';
import { LaunchRecapButton } from '../../widgets/buttons/launch_recap_button';
import styles from './lesson_parts.module.css';

export interface LessonPartsProps {
  lesson: Lesson;
  /**
   * While this is undefined, the recap counts as not done and no quiz has a score.
   */
  status: LessonStatus | undefined;
  /**
   * Reaches LaunchLessonButton through the spread of all props.
   */
  chapters: readonly string[];
  /** For each chapter whether it was read. */
  doneChapters: readonly boolean[];
  /** As buttons, not as small signs. */
  expanded: boolean;
  fastLearner: boolean;
}

type Step = (texts: AppLocalizations, lesson: Lesson, child: ReactNode) => ReactNode;

/**
 * A Map compares object keys by identity, so the lookup needs the same QuizType objects that
 * `lesson.quizTypes` holds. Without an entry, `explained` returns the button unwrapped.
 */
const quizSteps = new Map<QuizType, Step>([
  [QuizType.theory, ShowcaseSteps.lessonTheory],
  [QuizType.visual, ShowcaseSteps.lessonVisual],
  [QuizType.audio, ShowcaseSteps.lessonAudio],
]);

/** Chapters and recap of a lesson, and under them its quizzes. */
export function LessonParts(props: LessonPartsProps) {
  const { lesson, status, doneChapters, expanded, fastLearner } = props;
  const texts = useTexts();
  const { quizTypes } = lesson;
  // An empty list counts as done because it contains no false: [true, false] gives false, [] gives
  // true.
  const chaptersDone = !doneChapters.includes(false);
  const recapDone = status?.recapDone ?? false;

  /** The tour explains the buttons, not the signs. */
  const explained = (step: Step | undefined, part: ReactElement) =>
    expanded && step ? step(texts, lesson, part) : part;
  // Adapter for `explained`, which passes three arguments, while the recap step also needs
  // `fastLearner` before the child.
  const recapStep: Step = (texts, lesson, part) =>
    ShowcaseSteps.lessonRecap(texts, lesson, fastLearner, part);

  const quizzes = quizTypes.map(quizType => {
    const score = status?.quizScore(quizType);
    const unlocked = chaptersDone && recapDone;
    const button = (
      <div className={styles.wide}>
        <LaunchQuizButton {...{ lesson, quizType, quizTypes, score, unlocked, expanded }} />
      </div>
    );
    // The key must be on the outermost element of the list, and that may be a tour step, so a
    // Fragment carries it.
    return <Fragment key={quizType.index}>{explained(quizSteps.get(quizType), button)}</Fragment>;
  });
  return (
    <div className={clsx(styles.parts, expanded && styles.expanded, !lesson.hasQuiz && styles.single)}>
      <div className={styles.row}>
        {!fastLearner &&
          explained(
            ShowcaseSteps.lessonLesson,
            <div className={styles.wide}>
              <LaunchLessonButton {...props} />
            </div>,
          )}
        {explained(
          recapStep,
          <div className={clsx(fastLearner && styles.wide)}>
            <LaunchRecapButton {...{ lesson, quizTypes, recapDone, chaptersDone, expanded, fastLearner }} />
          </div>,
        )}
      </div>
      {lesson.hasQuiz &&
        explained(ShowcaseSteps.lessonChallenges, <div className={styles.row}>{quizzes}</div>)}
    </div>
  );
}
