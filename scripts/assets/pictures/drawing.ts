/** Helpers for SVG drawings: points, and lines through points. */

export type Point = readonly [x: number, y: number];

/** Adds a vector to a point, `times` times. */
export const plus = ([x, y]: Point, [dx, dy]: Point, times = 1): Point => [x + dx * times, y + dy * times];

export const distance = (from: Point, to: Point) => Math.hypot(to[0] - from[0], to[1] - from[1]);

/** Returns the vector of length 1 that points from `from` to `to`. */
export const towards = (from: Point, to: Point): Point =>
  plus([0, 0], plus(to, from, -1), 1 / distance(from, to));

/** Rotates a vector by 90 degrees to the left. */
export const leftOf = ([x, y]: Point): Point => [y, -x];

/** Formats a point for an SVG path: "12.5 40". */
export const at = (point: Point) => point.map(value => +value.toFixed(1)).join(' ');

export const polygon = (points: readonly Point[]) => `M${points.map(at).join('L')}Z`;

/** Returns the SVG path of a smooth, closed curve through all points. */
export function roundThrough(points: readonly Point[]): string {
  const point = (index: number) => points.at(index % points.length) as Point;
  const curves = points.map((from, index) => {
    const [before, to, after] = [point(index - 1), point(index + 1), point(index + 2)];
    const leave = plus(from, plus(to, before, -1), 1 / 6);
    const arrive = plus(to, plus(after, from, -1), -1 / 6);
    return `C${at(leave)} ${at(arrive)} ${at(to)}`;
  });
  return `M${at(point(0))}${curves.join('')}Z`;
}

/** Draws a guitar string. String 0, the low E, is the thickest. */
export const stringLine = (path: string, string: number) =>
  `<path d="${path}" stroke-width="${(2.2 - string * 0.25).toFixed(2)}"/>`;

export const svg = ({ width, height }: { width: number; height: number }, parts: readonly string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" fill="none" stroke="#000" stroke-linecap="round" stroke-linejoin="round">${parts.join('')}</svg>\n`;
