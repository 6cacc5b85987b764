import { offsetFor } from '../../animation/animate_scroll';
import { prefersReducedMotion } from '../../animation/motion';
import { contentBox } from '../../layout/content_box';
import { scrollersAround } from '../../layout/scrollers_around';
import type { Box } from './bubble_place';

const scrollTime = 300;
/** Maximum time to wait until the target stops moving, for example because a card is expanding. */
const settleTime = 1000;

/**
 * Scrolls the target of a tour step into view, and reports each change of its position or size until the returned function
 * is called. `align` chooses the target's height on the screen, from 0 (top) to 1 (bottom); its argument computes where the
 * target would be. `place` receives the target's position, or undefined while the page is scrolling to it.
 */
export function followTarget(
  target: HTMLElement,
  align: (boxAt: (alignment: number) => Box) => number,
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
    // Computed from the remaining distance, so that the page reaches the target even if the target moves.
    const share = next === 1 ? 1 : (smooth(next) - smooth(progress)) / (1 - smooth(progress));
    for (const scroller of scrollers) scroller.scrollTop += distance(scroller, target, alignment) * share;
    progress = next;
  };
  const follow = (now: number) => {
    frame = requestAnimationFrame(follow);
    const screen = `${innerWidth} ${innerHeight}`;
    // After a rotation of the phone, the page has to scroll to the target again.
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

/** Returns the distance that a view still has to scroll to bring the target to the given height. */
const distance = (scroller: HTMLElement, target: HTMLElement, alignment: number) =>
  offsetFor(scroller, contentBox(target), alignment) - scroller.scrollTop;
