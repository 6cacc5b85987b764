import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { animateScroll, isScrolling } from '../../../widgets/animation/animate_scroll';

/** Number of pages above the middle page, and below it. */
const PAGES_EACH_WAY = 100;

/**
 * Lets the learner scroll up and down without end, page by page. The scrolled element has a fixed number of pages.
 * Before the learner reaches an end, the current page becomes the middle page again.
 */
export function useEndlessScroll(start: number, onScroll: (position: number) => void) {
  const view = useRef<HTMLDivElement>(null);
  const [current, setCurrent] = useState(start);
  const [middle, setMiddle] = useState(start);
  const latest = useRef(start);
  const viewHeight = useRef(0);

  const placeOf = useCallback((page: number) => page - middle + PAGES_EACH_WAY, [middle]);

  const follow = useCallback(() => {
    const element = view.current;
    // Hidden elements have no height, so their scroll position can't be calculated.
    if (!element?.clientHeight) return;
    // When the view changes its height, Firefox may scroll to another page. `stay` then returns to the current page.
    if (element.clientHeight !== viewHeight.current) return;
    const position = element.scrollTop / heightOf(element) + middle - PAGES_EACH_WAY;
    latest.current = Math.round(position);
    setCurrent(latest.current);
    onScroll(position);
  }, [middle, onScroll]);

  // Keeps the current page in view after the page has moved or the view has changed its size.
  useLayoutEffect(() => {
    const element = view.current;
    if (!element) return;
    const stay = () => {
      viewHeight.current = element.clientHeight;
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
        // Marks the view as moving while it shows parts of two pages. `onScrollEnd` removes the mark.
        if (view.current && isBetweenPages(view.current)) view.current.dataset.moving = '';
        follow();
      },
      onScrollEnd() {
        if (!view.current || isScrolling(view.current)) return;
        delete view.current.dataset.moving;
        follow();
        // Moves the current page back to the middle only when necessary: on a slow phone, this event can come too
        // early, and moving a page that still scrolls would show the wrong page.
        if (Math.abs(latest.current - middle) > PAGES_EACH_WAY / 2) setMiddle(latest.current);
      },
    },
  };
}

/** Returns the exact height in pixels. `clientHeight` is rounded, so a hundred pages would add up to a large error. */
const heightOf = (element: Element) => element.getBoundingClientRect().height;

function isBetweenPages(view: Element): boolean {
  const position = view.scrollTop / heightOf(view);
  return Math.abs(position - Math.round(position)) > 0.01;
}
