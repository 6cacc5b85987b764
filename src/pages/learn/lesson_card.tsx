import ButtonBase from '@mui/material/ButtonBase';
import clsx from 'clsx';
import { memo, type RefObject, useRef } from 'react';
import type { LessonStatus } from '../../backend/model/lesson_status';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { LessonSort } from '../../lessons/lesson_sort';
import { QuizType } from '../../quizzes/quiz_type';
import { ShowcaseSteps } from '../../widgets/alerts/tour/showcase_steps';
import { useGuardedPress } from '../../widgets/buttons/guarded_press';
import { WholeWords } from '../../widgets/text/whole_words';
import styles from './lesson_card.module.css';
import { closedHeight, LessonCardBody } from './lesson_card_body';
import { ProgressRing } from './progress_ring';
import { useNearView } from './use_near_view';

/** Time in which a second tap is ignored. Otherwise, a double tap would open the card and close it again. */
const DOUBLE_TAP_MS = 300;

export interface LessonCardProps {
  lesson: Lesson;
  status: LessonStatus | undefined;
  sort: LessonSort;
  expanded: boolean;
  fastLearner: boolean;
  /** Element that scrolls the list of cards. */
  scroller: RefObject<HTMLElement | null>;
  /** True to draw the whole card immediately. False to draw its buttons only when the learner scrolls near the card. */
  completeAtOnce: boolean;
  onTap: (lesson: Lesson) => void;
}

/** Card of a lesson with the learner's progress. An open card has buttons for the chapters, recap and quizzes. */
export const LessonCard = memo(function LessonCard(props: LessonCardProps) {
  const { lesson, status, sort, expanded, fastLearner, onTap } = props;
  const texts = useTexts();
  const card = useRef<HTMLElement>(null);
  const tap = useGuardedPress(() => onTap(lesson), DOUBLE_TAP_MS);
  const complete = useNearView(card, props.scroller) || props.completeAtOnce;
  const chapters = lesson.chapterIds(texts);
  const doneChapters = chapters.map(id => status?.doneChapters.has(id) ?? false);
  const progress = status?.progress(chapters) ?? 0;
  const chaptersDone = fastLearner || !doneChapters.includes(false);
  const quizzesDone = QuizType.values.every(type => lesson.quizDone(type, status));
  const ring = (
    <ProgressRing progress={progress} checked={chaptersDone && !!status?.recapDone && quizzesDone} />
  );
  // For fast learners, a card without quizzes doesn't open: a tap leads directly to the recap.
  const hasBody = !fastLearner || lesson.hasQuiz;
  const title = lesson.title(texts);

  return ShowcaseSteps.lessonRow(
    texts,
    lesson,
    <article
      ref={card}
      className={clsx(styles.card, progress === 1 && styles.full)}
      data-lesson={lesson.memberName}
    >
      <h3 className={styles.surface} aria-label={complete ? undefined : title}>
        {complete && (
          <ButtonBase
            className={styles.button}
            aria-label={title}
            aria-expanded={hasBody ? expanded : undefined}
            onClick={tap}
          />
        )}
      </h3>
      <div className={styles.head}>
        <div className={styles.names}>
          <p className={styles.title} aria-hidden>
            <WholeWords>{title}</WholeWords>
          </p>
          <p className={styles.group}>{(sort === LessonSort.tier ? lesson.theme : lesson.tier).str(texts)}</p>
        </div>
        {!hasBody && ring}
      </div>
      {hasBody &&
        (complete ? (
          <LessonCardBody {...{ lesson, status, doneChapters, expanded, fastLearner, ring }} />
        ) : (
          <div style={{ blockSize: closedHeight(lesson) }} />
        ))}
    </article>,
  );
}, isSame);

/**
 * Returns true if a lesson card looks the same with the properties `next`. Compares the values in `status`, because
 * every reload of the learner's progress creates a new `status` object.
 */
function isSame({ status, ...props }: LessonCardProps, next: LessonCardProps): boolean {
  const keys = Object.keys(props) as (keyof typeof props)[];
  return (
    (status === next.status || !!status?.hasSameValues(next.status)) &&
    keys.every(key => props[key] === next[key])
  );
}
