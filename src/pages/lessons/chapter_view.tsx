import { memo, type RefObject, useEffect } from 'react';
import type { LessonChapter } from '../../lessons/lesson_content';
import { useLayoutAnimation } from '../../widgets/diagrams/use_layout_animation';
import { watchScrolling } from '../../widgets/layout/watch_scrolling';
import { StyledText } from '../../widgets/text/styled_text';
import { PageBlocks } from './blocks/blocks';
import { useTranslate } from './blocks/use_translate';
import styles from './chapter_view.module.css';
import { isMoreBelow } from './next_screenful';

interface ChapterViewProps {
  chapter: LessonChapter;
  scroller: RefObject<HTMLDivElement | null>;
  /** Called after scrolling and layout changes. `moreBelow` is true if the chapter continues below the visible part. */
  onMoreBelow: (moreBelow: boolean) => void;
}

/** Draws a chapter of a lesson. `memo` avoids drawing all chapters again when the learner opens another chapter. */
export const ChapterView = memo(function ChapterView({ chapter, scroller, onMoreBelow }: ChapterViewProps) {
  useEffect(() => {
    const view = scroller.current;
    const column = view?.firstElementChild;
    if (view && column) return watchScrolling(view, () => onMoreBelow(isMoreBelow(view, column)));
  }, [scroller, onMoreBelow]);
  useLayoutAnimation(scroller);
  return (
    <div ref={scroller} className={styles.scroller}>
      <article className={styles.chapter}>
        <h2 className={styles.title}>
          <StyledText>{useTranslate()(chapter.title)}</StyledText>
        </h2>
        <PageBlocks blocks={chapter.blocks} />
      </article>
    </div>
  );
});
