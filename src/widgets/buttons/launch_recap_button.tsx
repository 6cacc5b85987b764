import LightbulbRounded from '@mui/icons-material/LightbulbRounded';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import type { QuizType } from '../../quizzes/quiz_type';
import { GrowFadeSwitcher } from '../animation/grow_fade_switcher';
import { FilledIconButton, TonalIconButton } from './filled_icon_button';
import styles from './launch_buttons.module.css';
import { innerCorner, launchColours, outerCorner } from './launch_colours';
import { type LaunchOptions, launchPage } from './launch_page';
import { LessonCardSymbol } from './lesson_card_symbol';
import { type CornerRadii, RoundedSquareButton } from './rounded_square_button';

interface LaunchRecapButtonProps {
  lesson: Lesson;
  /** The quizzes that the lesson offers. */
  quizTypes?: readonly QuizType[];
  recapDone: boolean;
  /** Whether every chapter is read. */
  chaptersDone: boolean;
  expanded?: boolean;
  /** Fast learners start with the recap, and it is called the summary. */
  fastLearner?: boolean;
  /** A single icon; the recap takes the place of the current page. */
  iconOnly?: boolean;
  /** The same from a quiz page, where the recap helps to answer. */
  fromQuiz?: boolean;
}

export function viewRecap(
  lesson: Lesson,
  { fromQuiz = false, ...options }: LaunchOptions & { fromQuiz?: boolean } = {},
): void {
  launchPage('lessonRecap', { lesson, fromQuiz }, options);
}

/** Opens a lesson's recap and shows whether it was read. */
export function LaunchRecapButton({
  lesson,
  quizTypes = [],
  recapDone,
  chaptersDone,
  expanded = false,
  fastLearner = false,
  iconOnly = false,
  fromQuiz = false,
}: LaunchRecapButtonProps) {
  const texts = useTexts();
  const label = fastLearner ? texts.pageLessonSummary : texts.pageLessonRecap;
  if (fromQuiz || iconOnly) {
    const Button = fromQuiz ? TonalIconButton : FilledIconButton;
    return (
      <Button aria-label={label} onClick={() => viewRecap(lesson, { replace: iconOnly, fromQuiz })}>
        <LightbulbRounded />
      </Button>
    );
  }
  const reachable = chaptersDone || fastLearner;
  const color = launchColours[recapDone ? 'done' : reachable ? 'open' : 'closed'];
  const text = fastLearner ? texts.pageLessonSummary : undefined;
  const state = recapDone || (reachable ? false : undefined);
  return (
    <GrowFadeSwitcher>
      {expanded ? (
        <div key={`expanded ${state}`} className={styles.recap}>
          <RoundedSquareButton
            width={fastLearner ? '100%' : 80}
            height={80}
            color={color}
            borderRadius={recapCorners(fastLearner, quizTypes.length > 0)}
            label={label}
            onTap={() => viewRecap(lesson)}
          >
            <span className={styles.caption}>
              <LightbulbRounded style={{ color }} />
              {text}
            </span>
          </RoundedSquareButton>
        </div>
      ) : (
        <LessonCardSymbol
          key={`compact ${state}`}
          icon={<LightbulbRounded />}
          state={state}
          textForTrue={text}
          textForNone={text}
        />
      )}
    </GrowFadeSwitcher>
  );
}

/** The tile stands at the end of the card's first row, and is all of it for a fast learner. */
const recapCorners = (fastLearner: boolean, hasQuiz: boolean): CornerRadii => ({
  topStart: fastLearner ? outerCorner : innerCorner,
  topEnd: outerCorner,
  bottomStart: fastLearner && !hasQuiz ? outerCorner : innerCorner,
  bottomEnd: hasQuiz ? innerCorner : outerCorner,
});
