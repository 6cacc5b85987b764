import { prefersReducedMotion } from './motion';

interface Scrolling {
  readonly stop: () => void;
  readonly goal?: number | (() => number);
}

const running = new WeakMap<Element, Scrolling>();

export const isScrolling = (view: Element) => running.has(view);

/** Returns the scroll offset of a view. During a scroll animation, returns the offset at its end. */
export function restingOffset(view: Element): number {
  const goal = running.get(view)?.goal ?? view.scrollTop;
  return typeof goal === 'number' ? goal : goal();
}

/**
 * Scrolls a view smoothly to the offset `goal`, which is a function if the offset can change during the animation. The
 * animation stops when the learner touches the view or uses the mouse wheel.
 */
export function animateScroll(
  view: HTMLElement,
  goal: number | (() => number),
  duration = 400,
  offset: 'scrollTop' | 'scrollLeft' = 'scrollTop',
  curve = cubicInOut,
): void {
  let place = view[offset];
  running.get(view)?.stop();
  let progress = 0;
  const start = performance.now();
  const stop = () => {
    cancelAnimationFrame(request);
    view.removeEventListener('pointerdown', stop);
    view.style.removeProperty('scroll-snap-type');
    running.delete(view);
  };
  let last = place;
  const step = (now: number) => {
    // Stops a vertical animation if the learner scrolls, for example with the mouse wheel. Horizontal animations
    // continue, because the view may still be moving from an earlier swipe.
    if (offset === 'scrollTop' && wasMoved(view, last)) return stop();
    const time = prefersReducedMotion() ? 1 : Math.min(1, Math.max(0, now - start) / duration);
    const next = curve(time);
    const end = typeof goal === 'number' ? goal : goal();
    place = time < 1 ? place + ((end - place) * (next - progress)) / (1 - progress) : end;
    progress = next;
    view[offset] = place;
    last = view[offset];
    if (time < 1) request = requestAnimationFrame(step);
    else {
      stop();
      // The browser sends no `scrollend` event if the last step was too small to move the view.
      view.dispatchEvent(new Event('scrollend'));
    }
  };
  let request = requestAnimationFrame(step);
  view.addEventListener('pointerdown', stop);
  withoutSnapping(view, { stop, goal });
}

/** True if the learner has scrolled the view since the last frame. False if its content only got shorter. */
function wasMoved({ scrollTop, scrollHeight, clientHeight }: Element, last: number): boolean {
  return scrollTop > last + 1 || (scrollTop < last - 1 && scrollTop < scrollHeight - clientHeight - 1);
}

/**
 * Disables scroll snapping until the next `animateScroll` has finished. Call this function before scrolling a view in
 * small steps, which scroll snapping would undo.
 */
export function withoutSnapping(view: HTMLElement, scrolling: Scrolling = { stop: () => {} }): void {
  view.style.scrollSnapType = 'none';
  running.set(view, scrolling);
}

/**
 * Returns the scroll offset at which an element is at the top (`alignment` 0), in the middle (0.5) or at the bottom (1)
 * of a view.
 */
export function offsetFor(
  view: Element,
  { top, height }: { readonly top: number; readonly height: number },
  alignment: number,
): number {
  const frame = view.getBoundingClientRect();
  const offset = view.scrollTop + top - frame.top - (frame.height - height) * alignment;
  return Math.max(0, Math.min(offset, view.scrollHeight - view.clientHeight));
}

export const cubicOut = (time: number) => 1 - (1 - time) ** 3;
const cubicInOut = (time: number) => (time < 0.5 ? 4 * time ** 3 : 1 - (2 - 2 * time) ** 3 / 2);
