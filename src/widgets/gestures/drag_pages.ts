import type { RefObject } from 'react';
import { withoutSnapping } from '../animation/animate_scroll';
import { useDrag } from './drag';

/** How far a throw carries towards the next page, in seconds at its speed. */
const THROW = 0.15;

/** The page at which a view of snapping pages comes to rest when it is let go: one of the two in view. */
export function pageAfter(offset: number, size: number, velocity: number): number {
  const page = offset / size;
  const thrown = Math.round(page - (velocity * THROW) / size);
  return Math.max(Math.floor(page), Math.min(thrown, Math.ceil(page)));
}

/** Lets a mouse and a pen turn pages that lie side by side. A finger scrolls them by itself. */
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
      // Where scrolling begins at the right, offsets count below zero.
      const { scrollLeft, clientWidth } = view.current;
      const side = Math.sign(scrollLeft);
      goTo(pageAfter(side * scrollLeft, clientWidth, side * velocity));
    },
  });
}
