import { useLessonTexts } from '../../l10n/use_texts';
import { Announcement } from '../../widgets/text/announcement';
import type { QuizState } from './quiz_run';

interface VerdictRegionProps extends Pick<QuizState, 'answers' | 'explained'> {
  /** Whether each wrong answer costs a heart. */
  withHearts: boolean;
}

/**
 * Invisible text with which screen readers announce whether the last answer was right or wrong, if the quiz continues
 * without an explanation. The heading of an explanation contains the verdict, and takes the focus.
 */
export function VerdictRegion({ answers, explained, withHearts }: VerdictRegionProps) {
  const texts = useLessonTexts();
  const answer = answers.at(-1);
  // If a wrong answer costs a heart, a dialog opens, and screen readers read the verdict there.
  const isAnnounced = answer && !explained.has(answers.length - 1) && (answer.correct || !withHearts);
  const verdict = answer?.correct ? texts.pageLessonQuizRightAnswer : texts.pageLessonQuizWrongAnswer;
  return <Announcement occasion={answers.length} text={isAnnounced ? verdict : undefined} />;
}
