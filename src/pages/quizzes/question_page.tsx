import CachedRounded from '@mui/icons-material/CachedRounded';
import { type CSSProperties, memo, useEffect, useRef } from 'react';
import { useLessonTexts } from '../../l10n/use_texts';
import type { QuizQuestion, QuizQuestionChoice } from '../../quizzes/question';
import { FilledIconButton } from '../../widgets/buttons/filled_icon_button';
import { useHeadingFocus } from '../../widgets/navigation/use_heading_focus';
import { Answers } from './answers';
import { CardFlipSwitcher } from './card_flip_switcher';
import { ExampleView } from './example_view';
import { explain } from './explanation';
import { ExplanationView } from './explanation_view';
import styles from './question_page.module.css';
import { QuestionText } from './question_text';
import type { QuizRun } from './quiz_run';

/** Time after which a question with a sound plays the sound automatically. */
const SOUND_DELAY_MS = 400;

interface QuestionPageProps {
  /** Index of the question in the quiz. */
  index: number;
  question: QuizQuestion;
  answer: QuizQuestionChoice | undefined;
  /** Whether the page shows the explanation instead of the question. Undefined if no explanation is available yet. */
  explained: boolean | undefined;
  /** Whether the question is in view. Other questions are drawn in advance, but play no sounds. */
  shown: boolean;
  onChoose: QuizRun['choose'];
  /** Called when the learner switches between the question and its explanation. */
  onTurn: (question: number) => void;
}

/** Page of a quiz question: its picture or sound, its text and its answers. */
export const QuestionPage = memo(function QuestionPage({
  index,
  question,
  answer,
  explained,
  shown,
  onChoose,
  onTurn,
}: QuestionPageProps) {
  const texts = useLessonTexts();
  const isExplained = answer !== undefined && explained === true;
  const section = useRef<HTMLElement>(null);
  const shownSide = useRef(isExplained);
  const focusHeading = useHeadingFocus();
  useEffect(() => {
    if (shown && isExplained !== shownSide.current) focusHeading(section.current);
    shownSide.current = isExplained;
  }, [shown, isExplained, focusHeading]);
  return (
    <section ref={section} className={styles.page}>
      <h2 dir="auto" className={styles.words}>
        {/* The question becomes invisible but keeps its space, so that nothing moves when the verdict replaces it. */}
        <span className={isExplained ? styles.hidden : undefined}>
          <QuestionText questionText={question.questionText} />
        </span>
        {isExplained && (
          <span>{answer.correct ? texts.pageLessonQuizRightAnswer : texts.pageLessonQuizWrongAnswer}</span>
        )}
      </h2>
      <div className={styles.stage}>
        <CardFlipSwitcher>
          {isExplained ? (
            <div key="explanation" className={styles.face}>
              <ExplanationView choices={explain(question, answer)} correct={answer.correct} />
            </div>
          ) : (
            <div key="question" className={styles.face}>
              <ExampleView
                example={question.example}
                autoTriggerDelay={shown && !answer ? SOUND_DELAY_MS : undefined}
              />
            </div>
          )}
        </CardFlipSwitcher>
        {explained !== undefined && (
          <FilledIconButton
            className={styles.turn}
            aria-label={texts.pageLessonQuizTurn}
            onClick={() => onTurn(index)}
          >
            <CachedRounded />
          </FilledIconButton>
        )}
      </div>
      <div
        className={styles.answers}
        style={{ '--rows': Math.ceil(question.choices.length / 2) } as CSSProperties}
      >
        <Answers
          choices={question.choices}
          answer={answer}
          onChoose={(choice, tappedAt) => onChoose(index, choice, tappedAt)}
        />
      </div>
    </section>
  );
});
