import { type RandomInteger, randomInteger } from './random';

/** Returns a copy of a list in random order. All orders are equally likely. */
export function shuffled<T>(items: readonly T[], draw: RandomInteger = randomInteger): T[] {
  const result = [...items];
  for (let left = result.length; left > 1; left--) {
    const [item] = result.splice(draw(left), 1);
    result.push(item as T);
  }
  return result;
}
