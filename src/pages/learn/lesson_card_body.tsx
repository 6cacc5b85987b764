import type { ReactElement } from 'react';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { ShowcaseSteps } from '../../widgets/alerts/tour/showcase_steps';
import { AnimatedSwitcher, type SwitchMotion } from '../../widgets/animation/animated_switcher';
import { curves } from '../../widgets/animation/motion';
import styles from './lesson_card_body.module.css';
import type { LessonPartsProps } from './lesson_parts';
import { LessonSigns } from './lesson_signs';
import { LessonTiles } from './lesson_tiles';

const unfolding: SwitchMotion = {
  duration: 400,
  easing: curves.cubicInOut,
  reveal: ['vertical'],
  alignment: -1,
  from: { opacity: 0 },
};

/** Returns the height of the lower part of a closed card, in pixels. */
export const closedHeight = ({ hasQuiz }: Lesson) => (hasQuiz ? 44 : 36);

interface LessonCardBodyProps extends LessonPartsProps {
  ring: ReactElement;
  expanded: boolean;
}

/**
 * Lower part of a lesson card: progress icons while the card is closed, and buttons for all parts of the lesson while
 * it is open.
 */
export function LessonCardBody({ ring, expanded, ...parts }: LessonCardBodyProps) {
  const { lesson, fastLearner } = parts;
  const texts = useTexts();
  return (
    <div className={styles.body} style={{ minBlockSize: closedHeight(lesson) }}>
      <AnimatedSwitcher motion={unfolding}>
        {expanded ? (
          <div key="open" className={styles.open}>
            <LessonTiles {...parts} />
          </div>
        ) : (
          <div key="closed" className={styles.closed}>
            {ShowcaseSteps.lessonProgress(texts, lesson, fastLearner, ring)}
            {ShowcaseSteps.lessonIcons(texts, lesson, <LessonSigns {...parts} />)}
          </div>
        )}
      </AnimatedSwitcher>
    </div>
  );
}
