import { useTexts } from '../../l10n/use_texts';
import type { QuizType } from '../../quizzes/quiz_type';
import { IconProgress } from '../../widgets/animation/icon_progress';
import { QuizTypeIcon } from '../../widgets/icons/quiz_type_icon';
import styles from './cards.module.css';
import type { QuizScore } from './quiz_scores';

/** Card with the sum of the learner's scores in one type of quiz, and with the highest possible sum. */
export function QuizScoreCard({ quizType, score, maxScore }: QuizScore & { quizType: QuizType }) {
  const texts = useTexts();
  return (
    <div className={styles.card}>
      <span className={styles.subtitle}>{quizType.str(texts)}</span>
      <IconProgress progress={score / maxScore} icon={<QuizTypeIcon quizType={quizType} />} size={50} />
      <span className={styles.fraction} role="img" aria-label={`${score} / ${maxScore}`}>
        <span>{score}</span>
        <span>{maxScore}</span>
      </span>
    </div>
  );
}
