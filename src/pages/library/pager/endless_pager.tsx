import { type CSSProperties, type ReactNode, useCallback, useRef } from 'react';
import { modulo } from '../../../utils/modulo';
import { dotBetween } from '../../../widgets/animation/page_dot';
import styles from './endless_pager.module.css';
import { useEndlessScroll } from './use_endless_scroll';

interface EndlessPagerProps<T> {
  items: readonly T[];
  /** Item that the carousel shows first. */
  first: T;
  /** Draws an item of the carousel. `isShown` is false for the items before and after the visible item. */
  page: (item: T, isShown: boolean) => ReactNode;
}

/**
 * Vertical carousel that shows a single item and continues with the first item after the last. A column of dots
 * marks the current item, and a tap on a dot scrolls to that item.
 */
export function EndlessPager<T>({ items, first, page }: EndlessPagerProps<T>) {
  const count = items.length;
  const dots = useRef<HTMLDivElement>(null);
  const moveDot = useCallback(
    (position: number) => {
      for (const [name, value] of Object.entries(dotBetween(position, count))) {
        dots.current?.style.setProperty(`--${name}`, `${value}`);
      }
    },
    [count],
  );
  const { current, placeOf, length, scrollTo, handlers } = useEndlessScroll(items.indexOf(first), moveDot);

  if (count === 1)
    return (
      <div className={styles.pager}>
        <div className={styles.view}>
          <div className={styles.page} style={{ '--place': 0 } as CSSProperties}>
            {page(first, true)}
          </div>
        </div>
        <div className={styles.dots} />
      </div>
    );
  const shown = modulo(current, count);
  return (
    <div className={styles.pager}>
      <div className={styles.view} {...handlers}>
        <div className={styles.reel} style={{ '--length': length } as CSSProperties}>
          {[current - 1, current, current + 1].map(number => (
            <div
              key={number}
              className={styles.page}
              style={{ '--place': placeOf(number) } as CSSProperties}
              inert={number !== current}
            >
              {page(items[modulo(number, count)] as T, number === current)}
            </div>
          ))}
        </div>
      </div>
      <div ref={dots} className={styles.dots} style={{ '--count': count } as CSSProperties}>
        {items.map((_, index) => (
          <button
            key={index}
            type="button"
            aria-label={`${index + 1}/${count}`}
            aria-current={index === shown}
            onClick={() => scrollTo(current - shown + index)}
          />
        ))}
        <span className={styles.marker} />
      </div>
    </div>
  );
}
