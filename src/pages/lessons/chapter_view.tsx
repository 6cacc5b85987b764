import { memo, type RefObject, useEffect } from 'react';
import type { LessonChapter } from '../../lessons/lesson_content';
import { watchScrolling } from '../../widgets/layout/watch_scrolling';
import { Blocks } from './blocks/blocks';
import { useSay } from './blocks/use_say';
import styles from './chapter_view.module.css';
import { useMovingAlong } from './use_moving_along';

/** What counts as the end of a chapter, in pixels before it. */
const END = 24;

interface ChapterViewProps {
  chapter: LessonChapter;
  scroller: RefObject<HTMLDivElement | null>;
  /** Told whenever it may have changed whether there is more to read below. */
  onMoreBelow: (moreBelow: boolean) => void;
}

/** Drawn once: the chapters before stay on the page, and none changes when the learner goes on. */
export const ChapterView = memo(function ChapterView({ chapter, scroller, onMoreBelow }: ChapterViewProps) {
  useEffect(() => {
    const element = scroller.current;
    if (!element) return;
    return watchScrolling(element, () =>
      onMoreBelow(element.scrollHeight - element.clientHeight - END > element.scrollTop),
    );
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
