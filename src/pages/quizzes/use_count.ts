import { useEffect, useState } from 'react';
import { prefersReducedMotion } from '../../widgets/animation/motion';

const COUNT_MS = 2000;

/** Animates a number from `start` to 1, beginning when `shown` becomes true. Used to count up the score. */
export function useCount(shown: boolean, start: number): number {
  const [part, setPart] = useState(start);
  const isDone = part === 1;
  useEffect(() => {
    if (!shown || isDone) return;
    const start = performance.now();
    const step = (now: number) => {
      const time = prefersReducedMotion() ? 1 : Math.min(1, Math.max(0, now - start) / COUNT_MS);
      setPart((1 - Math.cos(Math.PI * time)) / 2);
      if (time < 1) request = requestAnimationFrame(step);
    };
    let request = requestAnimationFrame(step);
    return () => cancelAnimationFrame(request);
  }, [shown, isDone]);
  return part;
}
