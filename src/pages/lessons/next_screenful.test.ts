/*
 * Checks the scroll rule of the down arrow with plain numbers, without any page layout.
 */
import { expect, test } from 'vitest';
import { nextOffset, type Part } from './next_screenful';

/**
 * The screen is 300 pixels high. A block from 310 to 480 ends below 400, so the offset is 310 - 12
 * = 298.
 */
const view = { top: 100, bottom: 400 };
const part = (top: number, bottom: number): Part => ({ top, bottom });

test.each([
  ['a partly visible diagram', [part(120, 290), part(310, 480), part(490, 600)], 298],
  ['the higher of two partly visible diagrams', [part(330, 420), part(310, 480)], 298],
  ['the next diagram after a gap', [part(120, 380), part(500, 600)], 488],
  ['the rest of a text that is higher than the screen', [part(50, 900)], 368],
  ['the beginning of a text that is higher than the screen', [part(120, 380), part(420, 900)], 408],
  ['the end of the page if everything was visible', [part(120, 380)], 400],
])('a tap on the down arrow scrolls to %s', (_, parts, offset) => {
  expect(nextOffset(view, parts)).toBe(offset);
});
