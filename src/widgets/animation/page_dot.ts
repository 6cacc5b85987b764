import { modulo } from '../../utils/modulo';

interface PageDot {
  /** During a swipe, the page indicator's dot is stretched from page `start` to page `end`. The first page is 0. */
  readonly start: number;
  readonly end: number;
  readonly scale: number;
}

/**
 * Computes the shape of the dot that marks the current page. During a swipe to the next page, the dot first stretches
 * to the next position and then contracts, like a worm. From the last page to the first page, the dot shrinks and grows
 * again.
 */
export function dotBetween(position: number, count: number): PageDot {
  const page = Math.floor(position);
  const way = position - page;
  const index = modulo(page, count);
  if (index === count - 1) {
    const nearest = way < 0.5 ? index : 0;
    return { start: nearest, end: nearest, scale: Math.abs(1 - 2 * way) };
  }
  return { start: index + Math.max(2 * way - 1, 0), end: index + Math.min(2 * way, 1), scale: 1 };
}
