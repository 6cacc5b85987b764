import SchoolRounded from '@mui/icons-material/SchoolRounded';
import type { CSSProperties } from 'react';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { openRoute } from '../../widgets/navigation/navigator';
import { Tile } from './tile';
import styles from './tile_contents.module.css';
import { innerCorner, outerCorner, tileColours } from './tile_looks';

const corners = {
  topStart: outerCorner,
  topEnd: innerCorner,
  bottomStart: innerCorner,
  bottomEnd: innerCorner,
};

interface LessonTileProps {
  lesson: Lesson;
  /** For each chapter, true if the learner has read it. */
  doneChapters: readonly boolean[];
}

/** Button that opens a lesson, with a small button for each chapter below. */
export function LessonTile({ lesson, doneChapters }: LessonTileProps) {
  const texts = useTexts();
  const allDone = !doneChapters.includes(false);
  const color = tileColours[allDone ? 'done' : 'open'];
  return (
    <div className={styles.lesson}>
      <Tile
        height={56}
        color={color}
        borderRadius={corners}
        onTap={() => openRoute('lessonIntroduction', { lesson })}
      >
        <span className={styles.caption}>
          <SchoolRounded style={{ color }} />
          <span>{texts.pageLessonLesson}</span>
        </span>
      </Tile>
      <div className={styles.chapters} style={rowsOf(doneChapters.length)}>
        {doneChapters.map((done, chapter) => (
          <button
            key={chapter}
            type="button"
            className={allDone ? styles.allRead : done ? styles.read : styles.unread}
            aria-label={texts.pageLessonChapterNumber(Number(done), chapter + 1)}
            onClick={() => openRoute('lesson', { lesson, chapter })}
          />
        ))}
      </div>
    </div>
  );
}

/** Returns the gap between the chapter buttons, and the number of buttons in one row, or in each of 2 or 3 rows. */
const rowsOf = (count: number) =>
  ({
    '--gap': `${40 / count}px`,
    '--count': count,
    '--half': Math.ceil(count / 2),
    '--third': Math.ceil(count / 3),
  }) as CSSProperties;
