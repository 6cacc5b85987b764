/** Remainder that is never negative: `modulo(-1, 12)` is 11, while `-1 % 12` is -1. */
export function modulo(a: number, n: number): number {
  return ((a % n) + n) % n;
}
