import { offsetFor } from '../../animation/animate_scroll';
import { prefersReducedMotion } from '../../animation/motion';
import { contentBox } from '../../layout/content_box';
import { scrollersAround } from '../../layout/scrollers_around';
import type { Box } from './bubble_place';

const scrollTime = 300;
/** How long the target may take to come to rest: it may open or close when its turn comes. */
const patience = 1000;

/**
 * Scrolls what a step speaks of into view and keeps track of it while it moves or changes its size.
 * `align` says at which height of the view it should stand, 0 the top and 1 the bottom, and is told where on the screen
 * each would bring it. `place` hears where it is at each change, and of no place while the page scrolls to it.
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
    // The share of the way that is left, so that the page also arrives when the target moves meanwhile.
    const share = next === 1 ? 1 : (smooth(next) - smooth(progress)) / (1 - smooth(progress));
    for (const scroller of scrollers) scroller.scrollTop += distance(scroller, target, alignment) * share;
    progress = next;
  };
  const follow = (now: number) => {
    frame = requestAnimationFrame(follow);
    const screen = `${innerWidth} ${innerHeight}`;
    // The search begins anew when the phone is turned.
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
    if (!isFound) isFound = progress === 1 && (isStill || now - start > patience);
    else if (isStill) return;
    if (isFound) place({ left, top, width, height });
  };

  follow(performance.now());
  return () => cancelAnimationFrame(frame);
}

const smooth = (t: number) => t * t * (3 - 2 * t);

/** How far a view can and must scroll until the target stands at its place within it. */
const distance = (scroller: HTMLElement, target: HTMLElement, alignment: number) =>
  offsetFor(scroller, contentBox(target), alignment) - scroller.scrollTop;
