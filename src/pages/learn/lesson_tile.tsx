import SchoolRounded from '@mui/icons-material/SchoolRounded';
import type { CSSProperties, ReactElement } from 'react';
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
      <div className={styles.chapters} style={{ '--gap': `${40 / doneChapters.length}px` } as CSSProperties}>
        <EvenRows>
          {doneChapters.map((done, chapter) => (
            <button
              key={chapter}
              type="button"
              className={allDone ? styles.allRead : done ? styles.read : styles.unread}
              aria-label={texts.pageLessonChapterNumber(Number(done), chapter + 1)}
              onClick={() => openRoute('lesson', { lesson, chapter })}
            />
          ))}
        </EvenRows>
      </div>
    </div>
  );
}

/** Row of buttons. If the row is too long, it breaks in the middle, and again in the middle of each half. */
function EvenRows({ children }: { children: readonly ReactElement[] }) {
  const middle = Math.ceil(children.length / 2);
  return (
    <div className={styles.row} style={{ flexGrow: children.length }}>
      {children.length > 4 ? (
        <>
          <EvenRows>{children.slice(0, middle)}</EvenRows>
          <EvenRows>{children.slice(middle)}</EvenRows>
        </>
      ) : (
        children
      )}
    </div>
  );
}
