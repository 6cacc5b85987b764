import { memo, type RefObject, useEffect } from 'react';
import type { LessonChapter } from '../../lessons/lesson_content';
import { watchScrolling } from '../../widgets/layout/watch_scrolling';
import { Blocks } from './blocks/blocks';
import { useSay } from './blocks/use_say';
import styles from './chapter_view.module.css';
import { isMoreBelow } from './next_screenful';
import { useMovingAlong } from './use_moving_along';

interface ChapterViewProps {
  chapter: LessonChapter;
  scroller: RefObject<HTMLDivElement | null>;
  /** Told whenever it may have changed whether there is more to read below. */
  onMoreBelow: (moreBelow: boolean) => void;
}

/** Drawn once: the chapters before stay on the page, and none changes when the learner goes on. */
export const ChapterView = memo(function ChapterView({ chapter, scroller, onMoreBelow }: ChapterViewProps) {
  useEffect(() => {
    const view = scroller.current;
    const column = view?.firstElementChild;
    if (view && column) return watchScrolling(view, () => onMoreBelow(isMoreBelow(view, column)));
  }, [scroller, onMoreBelow]);
  useMovingAlong(scroller);
  return (
    <div ref={scroller} className={styles.scroller}>
      <article className={styles.chapter}>
        <h2 className={styles.title}>{useSay()(chapter.title)}</h2>
        <Blocks blocks={chapter.blocks} />
      </article>
    </div>
  );
});
