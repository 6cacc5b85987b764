import { prefersReducedMotion } from './motion';

const running = new WeakMap<Element, () => void>();

export const isScrolling = (view: Element) => running.has(view);

/**
 * Scrolls a view to an offset in a given time, slowly at both ends. A pointer that goes down on the view, or another
 * call, takes over.
 */
export function animateScroll(view: HTMLElement, top: number, duration = 400): void {
  running.get(view)?.();
  const from = view.scrollTop;
  const start = performance.now();
  const stop = () => {
    cancelAnimationFrame(request);
    view.removeEventListener('pointerdown', stop);
    view.style.removeProperty('scroll-snap-type');
    running.delete(view);
  };
  const step = (now: number) => {
    const time = prefersReducedMotion() ? 1 : Math.min(1, Math.max(0, now - start) / duration);
    view.scrollTop = from + (top - from) * cubicInOut(time);
    if (time < 1) request = requestAnimationFrame(step);
    else stop();
  };
  let request = requestAnimationFrame(step);
  view.addEventListener('pointerdown', stop);
  // Snapping would pull every step back.
  view.style.scrollSnapType = 'none';
  running.set(view, stop);
}

const cubicInOut = (time: number) => (time < 0.5 ? 4 * time ** 3 : 1 - (2 - 2 * time) ** 3 / 2);
