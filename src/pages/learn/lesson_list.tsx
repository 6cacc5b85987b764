import { useStore } from '@nanostores/react';
import { type RefObject, useDeferredValue, useMemo } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { lessonStatuses } from '../../backend/state/notifiers';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { LessonSort } from '../../lessons/lesson_sort';
import { ConstrainedSingleChildScrollView } from '../../widgets/layout/constrained';
import { ConstraintSize } from '../../widgets/layout/constraint_size';
import { LessonCard } from './lesson_card';
import { groupedLessons } from './lesson_groups';
import styles from './lesson_list.module.css';
import { LessonSectionHeader } from './section_header';
import { TutorialButton } from './tutorial_button';

interface LessonListProps {
  /** Element that scrolls the list. */
  scroller: RefObject<HTMLDivElement | null>;
  expanded: Lesson | undefined;
  /** True to draw all groups of lessons. False to draw only as many groups as fill the screen. */
  complete: boolean;
  onTap: (lesson: Lesson) => void;
}

/** Number of lesson groups that fill the screen when the learn page opens. */
const VISIBLE_GROUPS = 2;

/** List of all lesson cards with headings, grouped by level or by theme. */
export function LessonList({ scroller, expanded, complete, onTap }: LessonListProps) {
  const texts = useTexts();
  // Draws the list with a delay, so that the button that changes its order reacts immediately.
  const sort = useDeferredValue(useStore(LocalSettings.lessonSort));
  const fastLearner = useStore(LocalSettings.learnActionMode);
  const statuses = useStore(lessonStatuses);
  const groups = useMemo(() => [...groupedLessons(texts, sort)], [texts, sort]);
  const statusOf = useMemo(() => new Map(statuses.map(status => [status.lesson, status])), [statuses]);
  const isTier = sort === LessonSort.tier;

  // All cards and headings have the same parent element, so that React can reuse the cards when their order changes.
  const items = groups
    .slice(0, complete ? undefined : VISIBLE_GROUPS)
    .flatMap(([heading, lessons], group) => [
      <LessonSectionHeader key={heading} text={heading} isTier={isTier} />,
      ...lessons.map(lesson => (
        <LessonCard
          key={lesson.memberName}
          lesson={lesson}
          status={statusOf.get(lesson)}
          expanded={lesson === expanded}
          completeAtOnce={group < VISIBLE_GROUPS}
          {...{ sort, fastLearner, scroller, onTap }}
        />
      )),
    ]);
  items.splice(isTier ? 1 : 0, 0, <TutorialButton key="tutorial" />);
  return (
    <ConstrainedSingleChildScrollView controller={scroller} size={ConstraintSize.medium} verticalPadding={32}>
      <div className={styles.list}>{items}</div>
    </ConstrainedSingleChildScrollView>
  );
}
