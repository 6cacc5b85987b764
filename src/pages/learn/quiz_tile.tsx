/*
 * Renders one quiz button from two facts: the best score and whether the quiz is unlocked. They
 * determine the colours of outline, trophy and number, and whether the button shows a score or a
 * play icon. The place of the quiz in the lesson decides which bottom corners are rounder. A tap
 * opens the quiz introduction in every state, since `unlocked` changes only the look.
 */
import EmojiEventsRounded from '@mui/icons-material/EmojiEventsRounded';
import PlayArrowRounded from '@mui/icons-material/PlayArrowRounded';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { PASSING_SCORE } from '../../lessons/lesson_entry';
import type { QuizType } from '../../quizzes/quiz_type';
import { IconProgress } from '../../widgets/animation/icon_progress';
import { QuizTypeIcon } from '../../widgets/icons/quiz_type_icon';
import { openRoute } from '../../widgets/navigation/navigator';
import { quizNameAndScore } from '../quizzes/quiz_name';
import { Tile } from './tile';
import styles from './tile_contents.module.css';
import { innerCorner, outerCorner, tileColours } from './tile_looks';

interface QuizTileProps {
  lesson: Lesson;
  quizType: QuizType;
  /** Best score from 0 to 100, or undefined if the learner doesn't have a score yet. */
  score: number | undefined;
  /** True if the learner has read all chapters and the recap. The quiz is then the next step. */
  unlocked: boolean;
}

/** Button that opens a quiz and shows the learner's best score. */
export function QuizTile({ lesson, quizType, score, unlocked }: QuizTileProps) {
  const texts = useTexts();
  // Compares with undefined, because a score of 0 also counts as an attempt.
  const tried = score !== undefined;
  // An attempt keeps the outline open even if the quiz isn't unlocked: a score of 60 gives "open",
  // no score gives "closed".
  const color = tileColours[score === 100 ? 'done' : tried || unlocked ? 'open' : 'closed'];
  // The trophy changes to "done" at the passing score, but the number only at 100, so a passing
  // score below 100 shows the two in different colours.
  const trophyColour = tileColours[!tried ? 'closed' : score >= PASSING_SCORE ? 'done' : 'open'];
  const scoreColour = tileColours[!tried ? 'closed' : score === 100 ? 'done' : 'open'];
  // A lesson with a single quiz type gets both outer corners on the same tile, because this type
  // is first and last. Of three tiles, the middle one gets none.
  return (
    <Tile
      width="100%"
      color={color}
      borderRadius={{
        topStart: innerCorner,
        topEnd: innerCorner,
        bottomStart: quizType === lesson.quizTypes[0] ? outerCorner : innerCorner,
        bottomEnd: quizType === lesson.quizTypes.at(-1) ? outerCorner : innerCorner,
      }}
      label={quizNameAndScore(quizType, score, texts)}
      onTap={() => openRoute('lessonQuizIntroduction', { lesson, quizType })}
    >
      <span className={styles.quiz}>
        <IconProgress progress={(score ?? 0) / 100} icon={<QuizTypeIcon quizType={quizType} />} size={40} />
        {tried || !unlocked ? (
          <span className={styles.score} style={{ color: scoreColour }}>
            <EmojiEventsRounded style={{ color: trophyColour }} />
            <span>{score ?? '-'}</span>
          </span>
        ) : (
          <span className={styles.score} style={{ color: tileColours.open }}>
            <PlayArrowRounded />
          </span>
        )}
      </span>
    </Tile>
  );
}
