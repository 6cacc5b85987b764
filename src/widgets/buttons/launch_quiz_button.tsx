import EmojiEventsRounded from '@mui/icons-material/EmojiEventsRounded';
import PlayArrowRounded from '@mui/icons-material/PlayArrowRounded';
import RefreshRounded from '@mui/icons-material/RefreshRounded';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { PASSING_SCORE } from '../../lessons/lesson_entry';
import { QuizType } from '../../quizzes/quiz_type';
import { GrowFadeSwitcher } from '../animation/grow_fade_switcher';
import { IconProgress } from '../animation/icon_progress';
import { QuizTypeIcon } from '../icons/quiz_type_icon';
import { TonalIconButton } from './filled_icon_button';
import styles from './launch_buttons.module.css';
import { innerCorner, launchColours, outerCorner } from './launch_colours';
import { launchPage } from './launch_page';
import { LessonCardSymbol } from './lesson_card_symbol';
import { RoundedSquareButton } from './rounded_square_button';

interface LaunchQuizButtonProps {
  lesson: Lesson;
  quizType: QuizType;
  /** The quizzes that the lesson offers, in order: the outer ones of the row have rounder corners. */
  quizTypes?: readonly QuizType[];
  /** The best score from 0 to 100; none while the quiz was never finished as a challenge. */
  score?: number;
  /** Whether chapters and recap are read. */
  unlocked?: boolean;
  expanded?: boolean;
  /** A single icon; the quiz takes the place of the current page. */
  iconOnly?: boolean;
  /** The same with the icon for starting over. */
  restart?: boolean;
}

/** Opens one of a lesson's quizzes and shows the learner's best score. */
export function LaunchQuizButton(props: LaunchQuizButtonProps) {
  const { lesson, quizType, score, expanded, iconOnly = false, restart = false } = props;
  const texts = useTexts();
  if (restart || iconOnly)
    return (
      <TonalIconButton
        aria-label={quizName(quizType, texts)}
        onClick={() => launchPage('lessonQuizIntroduction', { lesson, quizType }, { replace: iconOnly })}
      >
        {restart ? <RefreshRounded /> : <QuizTypeIcon quizType={quizType} />}
      </TonalIconButton>
    );
  return (
    <GrowFadeSwitcher>
      {expanded ? (
        <ExpandedQuiz key={`expanded ${score}`} {...props} />
      ) : (
        <LessonCardSymbol
          key={`compact ${score}`}
          icon={<QuizTypeIcon quizType={quizType} />}
          state={score === undefined ? undefined : score >= PASSING_SCORE}
          textForTrue={score?.toString()}
          textForNone="-"
          highlight={score === 100}
        />
      )}
    </GrowFadeSwitcher>
  );
}

function ExpandedQuiz({
  lesson,
  quizType,
  quizTypes = QuizType.values,
  score,
  unlocked = false,
}: LaunchQuizButtonProps) {
  const texts = useTexts();
  const tried = score !== undefined;
  const color = launchColours[score === 100 ? 'done' : tried || unlocked ? 'open' : 'closed'];
  const trophyColour = launchColours[!tried ? 'closed' : score >= PASSING_SCORE ? 'done' : 'open'];
  const scoreColour = launchColours[!tried ? 'closed' : score === 100 ? 'done' : 'open'];
  return (
    <RoundedSquareButton
      width="100%"
      color={color}
      borderRadius={{
        topStart: innerCorner,
        topEnd: innerCorner,
        bottomStart: quizType === quizTypes[0] ? outerCorner : innerCorner,
        bottomEnd: quizType === quizTypes.at(-1) ? outerCorner : innerCorner,
      }}
      label={quizName(quizType, texts)}
      onTap={() => launchPage('lessonQuizIntroduction', { lesson, quizType })}
    >
      <span className={styles.quiz}>
        <IconProgress progress={(score ?? 0) / 100} icon={<QuizTypeIcon quizType={quizType} />} size={40} />
        {tried || !unlocked ? (
          <span className={styles.score} style={{ color: scoreColour }}>
            <EmojiEventsRounded style={{ color: trophyColour }} />
            {score ?? '-'}
          </span>
        ) : (
          <span className={styles.score} style={{ color: launchColours.open }}>
            <PlayArrowRounded />
          </span>
        )}
      </span>
    </RoundedSquareButton>
  );
}

function quizName(quizType: QuizType, texts: AppLocalizations): string {
  if (quizType === QuizType.theory) return texts.pageLessonTheoryQuiz;
  return quizType === QuizType.visual ? texts.pageLessonVisualQuiz : texts.pageLessonAudioQuiz;
}
