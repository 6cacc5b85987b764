import clsx from 'clsx';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useHeadingFocus } from '../../widgets/navigation/use_heading_focus';
import styles from './chapter_pager.module.css';

interface ChapterPagerProps {
  page: number;
  children: (index: number) => ReactNode;
  count: number;
  /** True to keep all visited pages and their scroll positions, false to keep only the current and adjacent pages. */
  keep?: boolean;
}

/**
 * Shows one page at a time and slides to the next one when `page` changes. Learners can't swipe between the pages. The
 * heading of the new page takes the focus.
 */
export function ChapterPager({ page, count, children, keep = true }: ChapterPagerProps) {
  const track = useRef<HTMLDivElement>(null);
  const [drawn, setDrawn] = useState<ReadonlySet<number>>(new Set([page]));
  // First and last page that are visible while the pages move.
  const [[first, last], setVisibleRange] = useState([page, page] as const);
  const moving = first !== last;
  const focusHeading = useHeadingFocus();
  useEffect(() => {
    setVisibleRange(([first, last]) => [Math.min(first, page), Math.max(last, page)]);
    setDrawn(drawn => new Set([...drawn, page]));
    let turned = false;
    const moves = track.current?.getAnimations().map(({ finished }) => finished) ?? [];
    Promise.allSettled(moves).then(() => {
      if (turned) return;
      setVisibleRange([page, page]);
      // Moves the focus after the animation, so that screen readers can first read the verdict on the last answer.
      focusHeading(track.current?.children[page]);
    });
    return () => {
      turned = true;
    };
  }, [page, focusHeading]);

  // Draws the previous and the next page while the learner reads the current page.
  useEffect(() => {
    if (moving) return;
    const neighbours = [page - 1, page, page + 1];
    const timer = setTimeout(
      () => setDrawn(drawn => new Set(keep ? [...drawn, ...neighbours] : neighbours)),
      100,
    );
    return () => clearTimeout(timer);
  }, [page, moving, keep]);

  const inView = (index: number) => Math.min(first, page) <= index && index <= Math.max(last, page);
  return (
    <div className={styles.pager}>
      <div
        ref={track}
        className={clsx(styles.track, moving && styles.moving)}
        // Changes `transform` instead of a CSS variable, because changing an inherited variable is slow.
        style={{ transform: `translateX(calc(var(--towards) * ${page * 100}%))` }}
      >
        {Array.from({ length: count }, (_, index) => (
          <div key={index} className={clsx(styles.page, !inView(index) && styles.away)}>
            {(drawn.has(index) || index === page) && children(index)}
          </div>
        ))}
      </div>
    </div>
  );
}
