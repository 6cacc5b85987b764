import { expect, test } from 'vitest';
import { offsetFor } from './animate_scroll';

test.each([
  ['at the top', 1000, 0, 1000],
  ['in the middle', 1000, 0.5, 700],
  ['at the bottom', 1000, 1, 400],
  ['as low as it can near the start', 100, 0.5, 0],
  ['as high as it can near the end', 2900, 0, 2200],
])('a card of 200 pixels stands %s of a view of 800', (_, place, alignment, offset) => {
  const scrollTop = 300;
  const view = {
    scrollTop,
    scrollHeight: 3000,
    clientHeight: 800,
    getBoundingClientRect: () => ({ top: 50, height: 800 }),
  };
  // The card's place is that in the list; on the screen it stands where the list has been scrolled to.
  const card = { top: 50 + place - scrollTop, height: 200 };
  expect(offsetFor(view as unknown as Element, card, alignment)).toBe(offset);
});
