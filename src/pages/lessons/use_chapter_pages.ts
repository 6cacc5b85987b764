import { type RefObject, useMemo, useState } from 'react';
import type { LessonChapter } from '../../lessons/lesson_content';
import { animateScroll, restingOffset } from '../../widgets/animation/animate_scroll';
import { isMoreBelow, nextScreenful } from './next_screenful';

interface ChapterPage {
  readonly scroller: RefObject<HTMLDivElement | null>;
  readonly onMoreBelow: (moreBelow: boolean) => void;
}

/** Leads through the chapters of a lesson. The page behind the last chapter completes the lesson. */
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
    /** Scrolls to the next screenful of the chapter or, at its end, opens the next page. */
    goOn() {
      const scroller = pages[page]?.scroller.current;
      const column = scroller?.firstElementChild;
      if (!moreBelow[page] || !scroller || !column) return step(1);
      // Counted from where a running scroll will end, so that a quick second press skips no part of the chapter.
      const from = restingOffset(scroller);
      if (!isMoreBelow(scroller, column, from)) return step(1);
      animateScroll(scroller, nextScreenful(scroller, column, from), 300);
    },
    restart() {
      // Chapters keep their scroll position, which is their end after the first reading.
      for (const { scroller } of pages) scroller.current?.scrollTo(0, 0);
      setPage(0);
    },
  };
}
