import { prefersReducedMotion } from '../../../widgets/animation/motion';

const duration = 400;

/** Scrolls a snapping view to a place. The returned function lets go of it on the way. */
export function glide(view: HTMLElement, target: number, onEnd: () => void): () => void {
  const from = view.scrollTop;
  const begin = performance.now();

  const stop = () => {
    cancelAnimationFrame(request);
    view.style.removeProperty('scroll-snap-type');
    onEnd();
  };
  const step = (now: number) => {
    const time = prefersReducedMotion() ? 1 : Math.min(Math.max((now - begin) / duration, 0), 1);
    view.scrollTop = from + (target - from) * cubicInOut(time);
    if (time < 1) request = requestAnimationFrame(step);
    else stop();
  };
  // Snapping would pull every step back.
  view.style.scrollSnapType = 'none';
  let request = requestAnimationFrame(step);
  return stop;
}

function cubicInOut(time: number): number {
  return time < 0.5 ? 4 * time ** 3 : 1 - (2 - 2 * time) ** 3 / 2;
}
