/** Helpers for a view that scrolls horizontally between pages. */

import { animateScroll } from './animate_scroll';

/** Returns the scroll offset of a page in a view with several pages side by side. In Arabic, offsets are negative. */
export function offsetOfPage(view: HTMLElement, page: number): number {
  return page * view.clientWidth * (getComputedStyle(view).direction === 'rtl' ? -1 : 1);
}

export function turnToPage(
  view: HTMLElement,
  page: number,
  duration: number,
  curve?: (time: number) => number,
): void {
  animateScroll(view, offsetOfPage(view, page), duration, 'scrollLeft', curve);
}
