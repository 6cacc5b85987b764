import type { QuizQuestionText } from '../../quizzes/question';
import { StyledText } from '../../widgets/text/styled_text';
import { useSay } from '../lessons/blocks/use_say';
import styles from './question_text.module.css';

/** Text of a question. Its tag `<question/>` becomes a dot or box with a question mark, like the one in the picture. */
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
