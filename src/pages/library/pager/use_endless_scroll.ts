import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { animateScroll, isScrolling } from '../../../widgets/animation/animate_scroll';

/** Number of pages above and below the current page, and so the longest possible scroll without a pause. */
const PAGES_EACH_WAY = 100;

/**
 * Endless vertical scrolling in both directions, page by page. The scrolled element has a fixed number of pages:
 * after each scroll, the current page is put back into the middle, so that the learner never reaches an end.
 */
export function useEndlessScroll(start: number, onScroll: (position: number) => void) {
  const view = useRef<HTMLDivElement>(null);
  const [current, setCurrent] = useState(start);
  const [middle, setMiddle] = useState(start);
  const latest = useRef(start);

  const placeOf = useCallback((page: number) => page - middle + PAGES_EACH_WAY, [middle]);

  const follow = useCallback(() => {
    const element = view.current;
    // Hidden elements have no height, so their scroll position can't be calculated.
    if (!element?.clientHeight) return;
    const position = element.scrollTop / heightOf(element) + middle - PAGES_EACH_WAY;
    latest.current = Math.round(position);
    setCurrent(latest.current);
    onScroll(position);
  }, [middle, onScroll]);

  // Restores the current page after it was put back into the middle, and after the view was resized.
  useLayoutEffect(() => {
    const element = view.current;
    if (!element) return;
    const stay = () => {
      element.scrollTop = placeOf(latest.current) * heightOf(element);
      follow();
    };
    stay();
    const observer = new ResizeObserver(stay);
    observer.observe(element);
    return () => observer.disconnect();
  }, [placeOf, follow]);

  return {
    current,
    placeOf,
    length: 2 * PAGES_EACH_WAY + 1,
    scrollTo(page: number) {
      if (view.current) animateScroll(view.current, placeOf(page) * heightOf(view.current));
    },
    handlers: {
      ref: view,
      onScroll() {
        // Setting `scrollTop` causes a scroll event too, but then the view is exactly at a page and not moving.
        if (view.current && isBetweenPages(view.current)) view.current.dataset.moving = '';
        follow();
      },
      onScrollEnd() {
        if (!view.current || isScrolling(view.current)) return;
        delete view.current.dataset.moving;
        follow();
        setMiddle(latest.current);
      },
    },
  };
}

/** Exact height in pixels. `clientHeight` is rounded, and the error would add up over a hundred pages. */
const heightOf = (element: Element) => element.getBoundingClientRect().height;

function isBetweenPages(view: Element): boolean {
  const position = view.scrollTop / heightOf(view);
  return Math.abs(position - Math.round(position)) > 0.01;
}
