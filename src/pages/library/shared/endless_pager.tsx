/** Pages one below the other that begin again after the last one, upwards too, with a column of dots beside them. */

import { type CSSProperties, type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { prefersReducedMotion } from '../../../widgets/animation/motion';
import styles from './endless_pager.module.css';
import { dotBetween } from './page_dot';

interface EndlessPagerProps<T> {
  items: readonly T[];
  /** The one shown first. */
  first: T;
  page: (item: T) => ReactNode;
}

/** More than anybody swipes in one direction, and few enough to be scrolled without losing fractions of a pixel. */
const REACH = 1000;

const GLIDE_TIME = 400;

export function EndlessPager<T>({ items, first, page }: EndlessPagerProps<T>) {
  const count = items.length;
  const isEndless = count > 1;
  const view = useRef<HTMLDivElement>(null);
  const dots = useRef<HTMLDivElement>(null);
  const glide = useRef(0);
  const [current, setCurrent] = useState(
    isEndless ? items.indexOf(first) + Math.ceil(REACH / count) * count : 0,
  );

  const latest = useRef(current);
  const follow = useCallback(() => {
    if (!view.current) return;
    const position = view.current.scrollTop / view.current.clientHeight;
    const { top, bottom, size } = dotBetween(position, count);
    const style = dots.current?.style;
    style?.setProperty('--top', `${top}`);
    style?.setProperty('--bottom', `${bottom}`);
    style?.setProperty('--scale', `${size}`);
    latest.current = Math.round(position);
    setCurrent(latest.current);
  }, [count]);

  // The first time, and whenever the pages get another height.
  useEffect(() => {
    const element = view.current;
    if (!element) return;
    const observer = new ResizeObserver(() => {
      element.scrollTop = latest.current * element.clientHeight;
      follow();
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, [follow]);

  const stopGliding = () => {
    cancelAnimationFrame(glide.current);
    view.current?.style.removeProperty('scroll-snap-type');
  };

  const glideTo = (target: number) => {
    const element = view.current;
    if (!element) return;
    stopGliding();
    const from = element.scrollTop;
    const distance = target * element.clientHeight - from;
    const begin = performance.now();
    const step = (now: number) => {
      const time = prefersReducedMotion() ? 1 : Math.min(Math.max((now - begin) / GLIDE_TIME, 0), 1);
      element.scrollTop = from + distance * easeInOutCubic(time);
      if (time < 1) glide.current = requestAnimationFrame(step);
      else stopGliding();
    };
    // Snapping would pull every step back.
    element.style.scrollSnapType = 'none';
    step(begin);
  };

  const pages = isEndless ? [current - 1, current, current + 1] : [0];
  return (
    <div className={styles.pager}>
      <div ref={view} className={styles.view} onScroll={follow} onPointerDown={stopGliding}>
        <div className={styles.reel} style={{ '--pages': isEndless ? 2 * REACH : 1 } as CSSProperties}>
          {pages.map(number => (
            <div
              key={number}
              className={styles.page}
              style={{ '--number': number } as CSSProperties}
              inert={number !== current}
            >
              {page(items[number % count] as T)}
            </div>
          ))}
        </div>
      </div>
      {isEndless && (
        <div ref={dots} className={styles.dots} style={{ '--count': count } as CSSProperties}>
          {Array.from({ length: count }, (_, index) => (
            <button
              key={index}
              type="button"
              aria-label={`${index + 1}/${count}`}
              aria-current={index === current % count}
              onClick={() => glideTo(current - (current % count) + index)}
            />
          ))}
        </div>
      )}
    </div>
  );
}

function easeInOutCubic(time: number): number {
  return time < 0.5 ? 4 * time ** 3 : 1 - (2 - 2 * time) ** 3 / 2;
}
