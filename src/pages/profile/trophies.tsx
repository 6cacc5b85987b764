import { mdiTrophy } from '@mdi/js';
import { useStore } from '@nanostores/react';
import { useDeferredValue, useMemo } from 'react';
import { lessonStatuses } from '../../backend/state/notifiers';
import { useTexts } from '../../l10n/use_texts';
import { CommunityIcon } from '../../widgets/icons/community_icon';
import { BigTextCard } from './big_text_card';
import styles from './cards.module.css';
import { QuizScoreCard } from './quiz_score_card';
import { quizScores } from './quiz_scores';

/** Cards with the sum of the learner's quiz scores, for all quizzes and for each type of quiz. */
export function Trophies() {
  const texts = useTexts();
  const statuses = useDeferredValue(useStore(lessonStatuses));
  const scores = useMemo(() => quizScores(statuses), [statuses]);
  const total = (part: 'score' | 'maxScore') =>
    [...scores.values()].reduce((sum, score) => sum + score[part], 0);
  return (
    <>
      <BigTextCard
        text={`${total('score')} / ${total('maxScore')}`}
        subtitle={texts.pageActivityTotal}
        icon={<CommunityIcon path={mdiTrophy} />}
      />
      <div className={styles.row}>
        {Array.from(scores, ([quizType, score]) => (
          <QuizScoreCard key={quizType.index} quizType={quizType} {...score} />
        ))}
      </div>
    </>
  );
}
