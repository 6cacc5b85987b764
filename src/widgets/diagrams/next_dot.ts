import type { Point } from './diagram_geometry';

const directions: Readonly<Record<string, Point>> = {
  ArrowLeft: { x: -1, y: 0 },
  ArrowRight: { x: 1, y: 0 },
  ArrowUp: { x: 0, y: -1 },
  ArrowDown: { x: 0, y: 1 },
};

/**
 * Returns the dot that an arrow key focuses: the nearest dot in its direction, preferably on the same string or fret.
 */
export function nextDot(dots: readonly Point[], from: number, key: string): number | undefined {
  const direction = directions[key];
  const start = dots[from];
  if (!direction || !start) return undefined;
  let nearest: number | undefined;
  let shortest = Number.POSITIVE_INFINITY;
  for (const [index, dot] of dots.entries()) {
    const x = dot.x - start.x;
    const y = dot.y - start.y;
    const ahead = x * direction.x + y * direction.y;
    const aside = Math.abs(x * direction.y) + Math.abs(y * direction.x);
    if (ahead <= 0 || ahead + 2 * aside >= shortest) continue;
    nearest = index;
    shortest = ahead + 2 * aside;
  }
  return nearest;
}
