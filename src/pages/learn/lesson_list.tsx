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
  /** The element that scrolls. */
  scroller: RefObject<HTMLDivElement | null>;
  expanded: Lesson | undefined;
  /** False for the moment in which only what is in view is needed. */
  complete: boolean;
  onTap: (lesson: Lesson) => void;
}

/** How many groups fill the first view. */
const FIRST_GROUPS = 2;

/** All cards, level after level or theme after theme. */
export function LessonList({ scroller, expanded, complete, onTap }: LessonListProps) {
  const texts = useTexts();
  // The button that changes the order answers first.
  const sort = useDeferredValue(useStore(LocalSettings.lessonSort));
  const fastLearner = useStore(LocalSettings.learnActionMode);
  const statuses = useStore(lessonStatuses);
  const groups = useMemo(() => [...groupedLessons(texts, sort)], [texts, sort]);
  const statusOf = useMemo(() => new Map(statuses.map(status => [status.lesson, status])), [statuses]);
  const isTier = sort === LessonSort.tier;

  // Cards and headings stand side by side, so that cards keep their elements when they change places.
  const items = groups
    .slice(0, complete ? undefined : FIRST_GROUPS)
    .flatMap(([heading, lessons], group) => [
      <LessonSectionHeader key={heading} text={heading} isTier={isTier} />,
      ...lessons.map(lesson => (
        <LessonCard
          key={lesson.memberName}
          lesson={lesson}
          status={statusOf.get(lesson)}
          expanded={lesson === expanded}
          early={group < FIRST_GROUPS}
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
