import LightbulbRounded from '@mui/icons-material/LightbulbRounded';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { openRoute } from '../../widgets/navigation/navigator';
import { recapName } from './lesson_parts';
import { type CornerRadii, Tile } from './tile';
import styles from './tile_contents.module.css';
import { innerCorner, outerCorner, tileColours } from './tile_looks';

interface RecapTileProps {
  lesson: Lesson;
  /** True if the recap has been read, false if it is the next step, undefined if chapters are still unread. */
  state: boolean | undefined;
  /** True to show a larger button with the name "Summary", for learners who read recaps instead of chapters. */
  fastLearner: boolean;
}

/** Button that opens the recap of a lesson. */
export function RecapTile({ lesson, state, fastLearner }: RecapTileProps) {
  const texts = useTexts();
  const color = tileColours[state ? 'done' : state === false ? 'open' : 'closed'];
  return (
    <div className={styles.recap}>
      <Tile
        width={fastLearner ? '100%' : 80}
        height={80}
        color={color}
        borderRadius={corners(fastLearner, lesson.hasQuiz)}
        label={recapName(!!state, fastLearner, texts)}
        onTap={() => openRoute('lessonRecap', { lesson, fromQuiz: false })}
      >
        <span className={styles.caption}>
          <LightbulbRounded style={{ color }} />
          {fastLearner && <span>{texts.pageLessonSummary}</span>}
        </span>
      </Tile>
    </div>
  );
}

/** Returns the corner radii of the recap button. Corners at the outer edge of the group of buttons are rounder. */
const corners = (fastLearner: boolean, hasQuiz: boolean): CornerRadii => ({
  topStart: fastLearner ? outerCorner : innerCorner,
  topEnd: outerCorner,
  bottomStart: fastLearner && !hasQuiz ? outerCorner : innerCorner,
  bottomEnd: hasQuiz ? innerCorner : outerCorner,
});
