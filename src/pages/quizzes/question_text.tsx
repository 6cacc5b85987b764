import type { QuizQuestionText } from '../../quizzes/question';
import { StyledText } from '../../widgets/text/styled_text';
import { useTranslate } from '../lessons/blocks/use_translate';
import styles from './question_text.module.css';

/** Text of a question. The tag `<question/>` is displayed as the same question mark that the picture contains. */
export function QuestionText({
  questionText: { text, mark = 'dot', subtitle },
}: {
  questionText: QuizQuestionText;
}) {
  const translate = useTranslate();
  return (
    <>
      <StyledText extraTags={{ question: () => <span className={styles[mark]}>?</span> }}>
        {translate(text)}
      </StyledText>
      {subtitle && (
        <strong className={styles.subtitle}>
          <StyledText>{translate(subtitle)}</StyledText>
        </strong>
      )}
    </>
  );
}
