import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { animateScroll, isScrolling } from '../../../widgets/animation/animate_scroll';

/** How many pages can be scrolled in one go. */
const REACH = 100;

/**
 * Scrolls pages of the view's height that have no end in either direction. The view holds a long but finite reel;
 * whenever it comes to rest, the reel is moved on under it so that the page in view lies in its middle.
 */
export function useEndlessScroll(start: number, onScroll: (position: number) => void) {
  const view = useRef<HTMLDivElement>(null);
  const [current, setCurrent] = useState(start);
  const [middle, setMiddle] = useState(start);
  const latest = useRef(start);

  const placeOf = useCallback((page: number) => page - middle + REACH, [middle]);

  const follow = useCallback(() => {
    const element = view.current;
    // A page that isn't drawn has no height.
    if (!element?.clientHeight) return;
    const position = element.scrollTop / heightOf(element) + middle - REACH;
    latest.current = Math.round(position);
    setCurrent(latest.current);
    onScroll(position);
  }, [middle, onScroll]);

  // Whenever the reel is moved on, or the pages get another height.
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
    length: 2 * REACH + 1,
    scrollTo(page: number) {
      if (view.current) animateScroll(view.current, placeOf(page) * heightOf(view.current));
    },
    handlers: {
      ref: view,
      onScroll() {
        // Browsers differ in whether they tell of the reel's move before or after its end.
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

/** `clientHeight` is rounded, and a hundred pages add up what is lost. */
const heightOf = (element: Element) => element.getBoundingClientRect().height;

function isBetweenPages(view: Element): boolean {
  const position = view.scrollTop / heightOf(view);
  return Math.abs(position - Math.round(position)) > 0.01;
}
