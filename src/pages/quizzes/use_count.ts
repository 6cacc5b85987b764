import { useEffect, useState } from 'react';
import { prefersReducedMotion } from '../../widgets/animation/motion';

const COUNT_MS = 2000;

/** Grows to 1, slowly at both ends, once the component is shown. */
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
