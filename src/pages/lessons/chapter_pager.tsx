import clsx from 'clsx';
import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react';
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
  // While the pages move, all that pass by are in view. Those further on pass too fast to be worth drawing.
  const [from, setFrom] = useState(page);
  const moving = from !== page;
  const [drawn, setDrawn] = useState<ReadonlySet<number>>(new Set([page]));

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

  const track = useRef<HTMLDivElement>(null);
  const inView = (index: number) => Math.min(from, page) <= index && index <= Math.max(from, page);
  return (
    <div className={styles.pager}>
      <div
        ref={track}
        className={clsx(styles.track, moving && styles.moving)}
        style={{ '--page': page } as CSSProperties}
        onTransitionEnd={event => event.target === track.current && setFrom(page)}
      >
        {Array.from({ length: count }, (_, index) => (
          <div key={index} className={clsx(styles.page, !inView(index) && styles.away)}>
            {(drawn.has(index) || index === from || index === page) && children(index)}
          </div>
        ))}
      </div>
    </div>
  );
}
