import { prefersReducedMotion } from './motion';

interface Scrolling {
  readonly stop: () => void;
  readonly goal?: number | (() => number);
}

const running = new WeakMap<Element, Scrolling>();

export const isScrolling = (view: Element) => running.has(view);

/** Where a view is scrolled to or, while it still moves, will be. */
export function restingOffset(view: Element): number {
  const goal = running.get(view)?.goal ?? view.scrollTop;
  return typeof goal === 'number' ? goal : goal();
}

/**
 * Scrolls a view to an offset in a given time, slowly at both ends; also to one that moves meanwhile. A pointer that
 * goes down on the view, another call, or whatever else scrolls it, takes over.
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
    // Pages that lie side by side may still be on their way from a swipe, which the browser ends by itself.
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
      // A last step that is too small to move anything ends without the browser's word.
      view.dispatchEvent(new Event('scrollend'));
    }
  };
  let request = requestAnimationFrame(step);
  view.addEventListener('pointerdown', stop);
  withoutSnapping(view, { stop, goal });
}

/** Whether a view was scrolled from where it was, other than by content that shrank and leaves it at its new end. */
function wasMoved({ scrollTop, scrollHeight, clientHeight }: Element, last: number): boolean {
  return scrollTop > last + 1 || (scrollTop < last - 1 && scrollTop < scrollHeight - clientHeight - 1);
}

/** For whoever scrolls a view step by step: snapping would pull every step back. The next `animateScroll` ends it. */
export function withoutSnapping(view: HTMLElement, scrolling: Scrolling = { stop: () => {} }): void {
  view.style.scrollSnapType = 'none';
  running.set(view, scrolling);
}

/** The offset at which something in a view stands at a height of it: 0 its top, 1 its bottom. */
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
