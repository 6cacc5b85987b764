import { expect, test } from 'vitest';
import { keyOf } from './tones';

test.each([
  ['A', 45],
  ['B♭', 46],
  ['G♯', 56],
  ['B♯', 48],
  ['C♭', 47],
  ['E2', 40],
  ['E6', 88],
])('%s sounds the key %i', (name, key) => {
  expect(keyOf(name)).toBe(key);
});
