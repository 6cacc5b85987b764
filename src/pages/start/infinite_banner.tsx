/*
 * Repeats a row of pictures until the copies fill the banner, and gives the stylesheet the width
 * of one row for the scrolling animation. The sizes are measured after rendering and kept in
 * `round`, which then determines both the number of copies and the duration.
 */
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import styles from './infinite_banner.module.css';

const pixelsPerSecond = 50;

/** Row of pictures that scrolls endlessly and fades out at both edges. */
export function InfiniteBanner({ children }: { children: readonly ReactNode[] }) {
  const banner = useRef<HTMLDivElement>(null);
  const [round, setRound] = useState({ width: 0, copies: 1 });

  // Measures only the first copy, which exists from the start because `copies` begins at 1. Both
  // elements are observed, since the result depends on the width of the banner and on that of the
  // pictures, which may load later.
  useLayoutEffect(() => {
    const element = banner.current;
    const first = element?.querySelector<HTMLElement>(`.${styles.round}`);
    if (!element || !first) return;
    const observer = new ResizeObserver(() => {
      const width = first.offsetWidth;
      // The extra copy fills the gap while the first one scrolls out. A banner of 400 pixels and a
      // round of 300 give 1 + 2 = 3 copies. A width of 0, as in a hidden banner, would cause a
      // division by zero.
      if (width > 0) setRound({ width, copies: 1 + Math.ceil(element.clientWidth / width) });
    });
    observer.observe(element);
    observer.observe(first);
    return () => observer.disconnect();
  }, []);

  // The duration grows with the width, so the speed stays the same: a round of 600 pixels takes 12
  // seconds.
  const motion = { '--round': `${round.width}px`, animationDuration: `${round.width / pixelsPerSecond}s` };
  return (
    <div ref={banner} className={styles.banner}>
      <div className={styles.track} style={motion}>
        {Array.from({ length: round.copies }, (_, copy) => (
          <div key={copy} className={styles.round} aria-hidden={copy > 0}>
            {children.map((child, i) => (
              <div key={i}>{child}</div>
            ))}
          </div>
        ))}
      </div>
    </div>
  );
}
