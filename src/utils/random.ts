/** Function that returns a random integer from 0 to `bound - 1`. */
export type RandomInteger = (bound: number) => number;

/** Returns random integers without a seed, so that they differ each time the app runs. */
export const randomInteger: RandomInteger = bound => Math.floor(Math.random() * bound);

/** Creates a random number generator that returns the same sequence of numbers for the same 32-bit seed. */
export function seededRandomInteger(seed: number): RandomInteger {
  let state = seed | 0;
  return bound => {
    state = (state + 0x9e3779b9) | 0;
    let mixed = Math.imul(state ^ (state >>> 16), 0x21f0aaad);
    mixed = Math.imul(mixed ^ (mixed >>> 15), 0x735a2d97);
    return Math.floor((((mixed ^ (mixed >>> 15)) >>> 0) / 2 ** 32) * bound);
  };
}

/** Returns a random 32-bit seed. */
export function randomSeed(): number {
  return randomInteger(2 ** 32);
}
