import { prefersReducedMotion } from './motion';

const running = new WeakMap<Element, number>();

const cubicInOut = (time: number) => (time < 0.5 ? 4 * time ** 3 : 1 - (2 - 2 * time) ** 3 / 2);

/** Scrolls to an offset in a given time, slowly at both ends. A finger on the element, or another call, takes over. */
export function animateScroll(element: Element, top: number, duration = 400): void {
  const from = element.scrollTop;
  const start = performance.now();
  const stop = () => cancelAnimationFrame(running.get(element) ?? 0);
  stop();
  if (prefersReducedMotion()) {
    element.scrollTop = top;
    return;
  }
  element.addEventListener('pointerdown', stop, { once: true });
  const step = (now: number) => {
    const time = Math.min(1, Math.max(0, now - start) / duration);
    element.scrollTop = from + (top - from) * cubicInOut(time);
    if (time < 1) running.set(element, requestAnimationFrame(step));
    else element.removeEventListener('pointerdown', stop);
  };
  running.set(element, requestAnimationFrame(step));
}
