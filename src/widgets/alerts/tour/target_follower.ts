import { offsetFor } from '../../animation/animate_scroll';
import { prefersReducedMotion } from '../../animation/motion';
import { contentBox } from '../../layout/content_box';
import { scrollersAround } from '../../layout/scrollers_around';
import type { Box } from './bubble_place';

const scrollTime = 300;
/** Maximum time to wait until the highlighted element stops moving, for example while a card expands. */
const settleTime = 1000;

/** Scrolls to the element that a guided tour highlights, and tracks the element. Returns a function that stops this. */
export function followTarget(
  target: HTMLElement,
  /**
   * Chooses where on the screen the highlighted element appears, from 0 (top) to 1 (bottom). `boxAt` returns the
   * element's area for such a number.
   */
  align: (boxAt: (alignment: number) => Box) => number,
  /** Called with the element's area after each movement, and with undefined while the page is scrolling. */
  place: (box: Box | undefined) => void,
): () => void {
  const scrollers = scrollersAround(target);
  const boxAt = (alignment: number): Box => {
    const { left, top, width, height } = contentBox(target);
    const way = scrollers.reduce((sum, scroller) => sum + distance(scroller, target, alignment), 0);
    return { left, top: top - way, width, height };
  };
  let start = 0;
  let progress = 0;
  let isFound = false;
  let lastScreen = '';
  let lastPlace = '';
  let frame = 0;

  const scroll = (now: number) => {
    const alignment = align(boxAt);
    const isThere = scrollers.every(scroller => Math.abs(distance(scroller, target, alignment)) <= 1);
    const hurries = progress === 1 || isThere || prefersReducedMotion();
    const next = hurries ? 1 : Math.min(1, (now - start) / scrollTime);
    // Scrolls by a share of the remaining distance, because the element can move during the animation.
    const share = next === 1 ? 1 : (smooth(next) - smooth(progress)) / (1 - smooth(progress));
    for (const scroller of scrollers) scroller.scrollTop += distance(scroller, target, alignment) * share;
    progress = next;
  };
  const follow = (now: number) => {
    frame = requestAnimationFrame(follow);
    const screen = `${innerWidth} ${innerHeight}`;
    // Scrolls to the highlighted element again after the phone was rotated.
    if (screen !== lastScreen) {
      lastScreen = screen;
      start = now;
      progress = 0;
      isFound = false;
      place(undefined);
    }
    if (!isFound) scroll(now);
    const { left, top, width, height } = contentBox(target);
    const current = `${left} ${top} ${width} ${height}`;
    const isStill = current === lastPlace;
    lastPlace = current;
    if (!isFound) isFound = progress === 1 && (isStill || now - start > settleTime);
    else if (isStill) return;
    if (isFound) place({ left, top, width, height });
  };

  follow(performance.now());
  return () => cancelAnimationFrame(frame);
}

const smooth = (t: number) => t * t * (3 - 2 * t);

/**
 * Returns how many pixels a view must scroll to show an element at the top (`alignment` 0) or bottom (1). Shows the
 * start of an element that is taller than the view.
 */
function distance(scroller: HTMLElement, target: HTMLElement, alignment: number): number {
  const box = contentBox(target);
  return Math.min(offsetFor(scroller, box, alignment), offsetFor(scroller, box, 0)) - scroller.scrollTop;
}
