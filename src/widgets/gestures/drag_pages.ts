import type { RefObject } from 'react';
import { withoutSnapping } from '../animation/animate_scroll';
import { useDrag } from './drag';

/** Time for which a drag is assumed to continue at its final speed, so that a short, fast drag turns the page. */
const FLICK_SECONDS = 0.15;

/** Returns the index of the page that a view shows after a drag has ended between two pages. */
export function pageAfter(offset: number, size: number, velocity: number): number {
  const page = offset / size;
  const flicked = Math.round(page - (velocity * FLICK_SECONDS) / size);
  return Math.max(Math.floor(page), Math.min(flicked, Math.ceil(page)));
}

/** Lets learners drag a view from page to page with a mouse or a pen. Browsers only support this for fingers. */
export function usePageDrag(view: RefObject<HTMLElement | null>, goTo: (page: number) => void): void {
  useDrag(view, {
    axis: 'x',
    start({ isTouch }) {
      if (isTouch || !view.current) return false;
      withoutSnapping(view.current);
      return true;
    },
    move(distance) {
      if (view.current) view.current.scrollLeft -= distance;
    },
    end(velocity) {
      if (!view.current) return;
      const { scrollLeft, clientWidth } = view.current;
      // Scroll offsets are negative in right-to-left languages.
      const side = Math.sign(scrollLeft);
      goTo(pageAfter(side * scrollLeft, clientWidth, side * velocity));
    },
  });
}
