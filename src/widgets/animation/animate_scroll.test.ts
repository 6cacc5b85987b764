import { expect, test } from 'vitest';
import { offsetFor } from './animate_scroll';

test.each([
  ['at the top of its view', 1000, 0, 1000],
  ['in the middle of its view', 1000, 0.5, 700],
  ['at the bottom of its view', 1000, 1, 400],
  ['near the start of the list, where the list cannot scroll further up', 100, 0.5, 0],
  ['near the end of the list, where the list cannot scroll further down', 2900, 0, 2200],
])('offsetFor computes the scroll offset for a card %s', (_, place, alignment, offset) => {
  const scrollTop = 300;
  const view = {
    scrollTop,
    scrollHeight: 3000,
    clientHeight: 800,
    getBoundingClientRect: () => ({ top: 50, height: 800 }),
  };
  // Converts the card's position in the list to its position on the screen.
  const card = { top: 50 + place - scrollTop, height: 200 };
  expect(offsetFor(view as unknown as Element, card, alignment)).toBe(offset);
});
