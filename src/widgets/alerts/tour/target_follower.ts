import { offsetFor } from '../../animation/animate_scroll';
import { prefersReducedMotion } from '../../animation/motion';
import type { Box } from './bubble_place';

const scrollTime = 300;

/**
 * Scrolls what a step speaks of into view and keeps track of it while it moves or changes its size.
 * `place` hears where it is at each change, and of no place while the page scrolls to it.
 */
export function followTarget(
  target: HTMLElement,
  alignment: number,
  place: (box: Box | undefined) => void,
): () => void {
  const scrollers = scrollersAround(target);
  const away = scrollers.some(scroller => Math.abs(distance(scroller, target, alignment)) > 1);
  let progress = away && !prefersReducedMotion() ? 0 : 1;
  let start: number | undefined;
  let last = '';
  let frame = 0;

  const follow = (now: number) => {
    frame = requestAnimationFrame(follow);
    if (away && last === '') {
      start ??= now;
      const next = progress === 1 ? 1 : Math.min(1, (now - start) / scrollTime);
      // The share of the way that is left, so that the page also arrives when the target moves meanwhile.
      const share = next === 1 ? 1 : (smooth(next) - smooth(progress)) / (1 - smooth(progress));
      for (const scroller of scrollers) scroller.scrollTop += distance(scroller, target, alignment) * share;
      progress = next;
      if (progress < 1) return;
    }
    const { left, top, width, height } = boxOf(target);
    const current = `${left} ${top} ${width} ${height} ${innerWidth} ${innerHeight}`;
    if (current === last) return;
    last = current;
    place({ left, top, width, height });
  };

  place(undefined);
  follow(performance.now());
  return () => cancelAnimationFrame(frame);
}

const smooth = (t: number) => t * t * (3 - 2 * t);

/** The box of what an element holds: the element itself takes no part in the layout. */
function boxOf(target: HTMLElement): DOMRect {
  const range = document.createRange();
  range.selectNodeContents(target);
  return range.getBoundingClientRect();
}

function scrollersAround(target: HTMLElement): HTMLElement[] {
  const scrollers: HTMLElement[] = [];
  for (let element = target.parentElement; element; element = element.parentElement) {
    if (
      element.scrollHeight > element.clientHeight &&
      /auto|scroll/.test(getComputedStyle(element).overflowY)
    )
      scrollers.push(element);
  }
  return scrollers;
}

/** How far a view can and must scroll until the target stands at its place within it. */
const distance = (scroller: HTMLElement, target: HTMLElement, alignment: number) =>
  offsetFor(scroller, boxOf(target), alignment) - scroller.scrollTop;
