/** Pages that lie side by side in a view which snaps to them. */

import { animateScroll } from './animate_scroll';

/** Where a page begins. Where scrolling begins at the right, offsets count below zero. */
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
