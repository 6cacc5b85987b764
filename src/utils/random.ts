/** Draws a whole number from 0 to below the bound, each as likely as the other. */
export type RandomInteger = (bound: number) => number;

/** Draws that differ each time. */
export const randomInteger: RandomInteger = bound => Math.floor(Math.random() * bound);

/** Draws that follow from the seed: the same seed, the same numbers. Seeds use 32 bits. */
export function seededRandomInteger(seed: number): RandomInteger {
  let state = seed | 0;
  return bound => {
    state = (state + 0x9e3779b9) | 0;
    let mixed = Math.imul(state ^ (state >>> 16), 0x21f0aaad);
    mixed = Math.imul(mixed ^ (mixed >>> 15), 0x735a2d97);
    return Math.floor((((mixed ^ (mixed >>> 15)) >>> 0) / 2 ** 32) * bound);
  };
}

/** A seed that differs each time, from 0 to 2³² − 1. */
export function randomSeed(): number {
  return randomInteger(2 ** 32);
}
