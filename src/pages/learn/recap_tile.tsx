import LightbulbRounded from '@mui/icons-material/LightbulbRounded';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { openRoute } from '../../widgets/navigation/navigator';
import { type CornerRadii, Tile } from './tile';
import styles from './tile_contents.module.css';
import { innerCorner, outerCorner, tileColours } from './tile_looks';

interface RecapTileProps {
  lesson: Lesson;
  /** Whether the recap is read, within reach, or (none) not yet. */
  state: boolean | undefined;
  /** Fast learners start with the recap, and it is called the summary. */
  fastLearner: boolean;
}

/** Opens a lesson's recap. */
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
        label={fastLearner ? texts.pageLessonSummary : texts.pageLessonRecap}
        onTap={() => openRoute('lessonRecap', { lesson, fromQuiz: false })}
      >
        <span className={styles.caption}>
          <LightbulbRounded style={{ color }} />
          {fastLearner && texts.pageLessonSummary}
        </span>
      </Tile>
    </div>
  );
}

/** The tile stands at the end of the card's first row, and is all of it for a fast learner. */
const corners = (fastLearner: boolean, hasQuiz: boolean): CornerRadii => ({
  topStart: fastLearner ? outerCorner : innerCorner,
  topEnd: outerCorner,
  bottomStart: fastLearner && !hasQuiz ? outerCorner : innerCorner,
  bottomEnd: hasQuiz ? innerCorner : outerCorner,
});
