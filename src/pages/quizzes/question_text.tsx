import type { QuizQuestionText } from '../../quizzes/question';
import { StyledText } from '../../widgets/text/styled_text';
import { useSay } from '../lessons/blocks/use_say';
import styles from './question_text.module.css';

/** What is asked, with a sign for the dot or box that it is about. */
export function QuestionText({
  questionText: { text, mark = 'dot', subtitle },
}: {
  questionText: QuizQuestionText;
}) {
  const say = useSay();
  return (
    <>
      <StyledText extraTags={{ question: () => <span className={styles[mark]}>?</span> }}>
        {say(text)}
      </StyledText>
      {subtitle && (
        <strong className={styles.subtitle}>
          <StyledText>{say(subtitle)}</StyledText>
        </strong>
      )}
    </>
  );
}
