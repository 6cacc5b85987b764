import { modulo } from '../../utils/modulo';

interface PageDot {
  /** Where the dot begins and ends, in dots from the first one. */
  readonly start: number;
  readonly end: number;
  readonly scale: number;
}

/**
 * The dot of a pager that is scrolled to a position: on the way to its neighbour it stretches there and then draws
 * itself in, like a worm. Between the last and the first it shrinks and grows again.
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
