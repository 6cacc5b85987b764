import { animateScroll, cubicOut, restingOffset } from '../animation/animate_scroll';
import { scrollersAround } from '../layout/scrollers_around';

const STEP_MS = 150;
/** Time to reach the start or end of a list. Long lists only find out their exact height when their end is near. */
const WHOLE_WAY_MS = 400;

/**
 * Returns the scrolling view in the middle of the window, unless it scrolls page by page: small steps would stop such a
 * view between two pages.
 */
export function viewInMiddle(): HTMLElement | undefined {
  const middle = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  const [view] = middle ? scrollersAround(middle) : [];
  return view && getComputedStyle(view).scrollSnapType === 'none' ? view : undefined;
}

/** Scrolls a view smoothly by a distance in pixels. The distances of several quick calls add up. */
export function scrollByStep(view: HTMLElement, distance: number): void {
  const goal = restingOffset(view) + distance;
  // Long lists can change their height during the animation.
  const reachable = () => Math.max(0, Math.min(goal, view.scrollHeight - view.clientHeight));
  animateScroll(view, reachable, Number.isFinite(distance) ? STEP_MS : WHOLE_WAY_MS, 'scrollTop', cubicOut);
}
