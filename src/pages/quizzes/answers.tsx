import clsx from 'clsx';
import { useRef } from 'react';
import type { QuizQuestionChoice } from '../../quizzes/question';
import { TapBounce } from '../../widgets/animation/tap_bounce';
import { useFit } from '../../widgets/layout/use_fit';
import { useSay } from '../lessons/blocks/use_say';
import styles from './answers.module.css';

interface AnswersProps {
  choices: readonly QuizQuestionChoice[];
  /** The learner's answer, if there is one: then the cards tell right from wrong. */
  answer: QuizQuestionChoice | undefined;
  onChoose: (choice: QuizQuestionChoice) => void;
}

/** The answers to choose from, two in a row, all in the same size. */
export function Answers({ choices, answer, onChoose }: AnswersProps) {
  const say = useSay();
  const grid = useRef<HTMLDivElement>(null);
  const choose = (choice: QuizQuestionChoice) => {
    // An answer is no button any more. If it still had the focus then, the browser would lay out the half changed page.
    (document.activeElement as HTMLElement | null)?.blur();
    onChoose(choice);
  };
  useFit(grid, 1.75);
  return (
    <div ref={grid} className={styles.grid}>
      {choices.map((choice, index) => (
        <TapBounce key={index} className={styles.cell} onTap={answer ? undefined : () => choose(choice)}>
          <div
            className={clsx(
              styles.card,
              answer && choice.correct && styles.right,
              choice === answer && !choice.correct && styles.wrong,
            )}
          >
            <span data-fits className={styles.label} dir="auto">
              {say(choice.text)}
            </span>
          </div>
        </TapBounce>
      ))}
    </div>
  );
}
