import { type RefObject, useMemo, useState } from 'react';
import type { LessonChapter } from '../../lessons/lesson_content';
import { animateScroll, restingOffset } from '../../widgets/animation/animate_scroll';
import { isMoreBelow, nextScreenful } from './next_screenful';

interface ChapterPage {
  readonly scroller: RefObject<HTMLDivElement | null>;
  readonly onMoreBelow: (moreBelow: boolean) => void;
}

/** Stores which chapter is open, and opens other chapters. The page "Lesson complete" comes after the last chapter. */
export function useChapterPages(chapters: readonly LessonChapter[], start: number) {
  const [page, setPage] = useState(start);
  const [moreBelow, setMoreBelow] = useState<readonly boolean[]>([]);
  const pages = useMemo(
    () =>
      chapters.map(
        (_, index): ChapterPage => ({
          scroller: { current: null },
          onMoreBelow: more =>
            setMoreBelow(all => (all[index] === more ? all : Object.assign([...all], { [index]: more }))),
        }),
      ),
    [chapters],
  );

  const step = (by: number) => setPage(page => Math.min(Math.max(page + by, 0), chapters.length));
  return {
    page,
    pages,
    moreBelow: moreBelow[page],
    goBack: () => step(-1),
    /** Scrolls down by one screenful. At the end of the chapter, opens the next chapter. */
    goOn() {
      const scroller = pages[page]?.scroller.current;
      const column = scroller?.firstElementChild;
      if (!moreBelow[page] || !scroller || !column) return step(1);
      // If the page is still scrolling after the last tap on "Next", continues from the final scroll position.
      const from = restingOffset(scroller);
      if (!isMoreBelow(scroller, column, from)) return step(1);
      animateScroll(scroller, nextScreenful(scroller, column, from), 300);
    },
    restart() {
      // Scrolls all chapters back to the top, because each chapter keeps its last scroll position.
      for (const { scroller } of pages) scroller.current?.scrollTo(0, 0);
      setPage(0);
    },
  };
}
