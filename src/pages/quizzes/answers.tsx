import clsx from 'clsx';
import { useRef } from 'react';
import { useLessonTexts } from '../../l10n/use_texts';
import type { QuizQuestionChoice } from '../../quizzes/question';
import { TapBounce } from '../../widgets/animation/tap_bounce';
import { useFit } from '../../widgets/layout/use_fit';
import { SpokenText } from '../../widgets/text/spoken_text';
import { useTranslate } from '../lessons/blocks/use_translate';
import styles from './answers.module.css';

interface AnswersProps {
  choices: readonly QuizQuestionChoice[];
  /** Answer that the learner has chosen. Colours then show which answers are right and wrong. */
  answer: QuizQuestionChoice | undefined;
  /** Called with the chosen answer and the `timeStamp` of the tap. */
  onChoose: (choice: QuizQuestionChoice, tappedAt: number) => void;
}

/** Grid of answers to choose from, with two columns and the same font size for all answers. */
export function Answers({ choices, answer, onChoose }: AnswersProps) {
  const texts = useLessonTexts();
  const translate = useTranslate();
  const grid = useRef<HTMLDivElement>(null);
  const choose = (choice: QuizQuestionChoice, tappedAt: number) => {
    // Removes the focus first: disabling a button that has the focus would cause an additional page layout.
    (document.activeElement as HTMLElement | null)?.blur();
    onChoose(choice, tappedAt);
  };
  useFit(grid, 1.75);
  return (
    <div ref={grid} className={styles.grid}>
      {choices.map((choice, index) => (
        <TapBounce
          key={index}
          className={styles.cell}
          onTap={answer ? undefined : event => choose(choice, event.timeStamp)}
        >
          <div
            className={clsx(
              styles.card,
              answer && choice.correct && styles.right,
              choice === answer && !choice.correct && styles.wrong,
            )}
          >
            <span data-fits className={styles.label} dir="auto">
              {translate(choice.text)}
            </span>
            {answer && choice.correct && <SpokenText>{texts.pageLessonQuizRightAnswer}</SpokenText>}
            {choice === answer && !choice.correct && (
              <SpokenText>{texts.pageLessonQuizWrongAnswer}</SpokenText>
            )}
          </div>
        </TapBounce>
      ))}
    </div>
  );
}
