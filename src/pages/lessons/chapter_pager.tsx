import clsx from 'clsx';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import styles from './chapter_pager.module.css';

interface ChapterPagerProps {
  page: number;
  children: (index: number) => ReactNode;
  count: number;
  /** Keeps pages that were drawn, so that they stay where they were scrolled to. Otherwise only neighbours are kept. */
  keep?: boolean;
}

/** Pages beside each other, of which one is shown. They move by themselves, never under the finger. */
export function ChapterPager({ page, count, children, keep = true }: ChapterPagerProps) {
  const track = useRef<HTMLDivElement>(null);
  const [drawn, setDrawn] = useState<ReadonlySet<number>>(new Set([page]));
  // The first and the last page that came by since the pages stood still. All between them may be in view.
  const [[first, last], setPassing] = useState([page, page] as const);
  const moving = first !== last;
  useEffect(() => {
    setPassing(([first, last]) => [Math.min(first, page), Math.max(last, page)]);
    setDrawn(drawn => new Set([...drawn, page]));
    let turned = false;
    const moves = track.current?.getAnimations().map(({ finished }) => finished) ?? [];
    Promise.allSettled(moves).then(() => turned || setPassing([page, page]));
    return () => {
      turned = true;
    };
  }, [page]);

  // The next page is drawn while this one is read.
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
        // A variable would reach everything on all pages, which the browser then styles anew.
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
