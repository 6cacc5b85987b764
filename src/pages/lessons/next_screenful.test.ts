import { expect, test } from 'vitest';
import { nextOffset, type Part } from './next_screenful';

const view = { top: 100, bottom: 400 };
const part = (top: number, bottom: number): Part => ({ top, bottom });

test.each([
  ['a diagram that was cut to the top', [part(120, 290), part(310, 480), part(490, 600)], 298],
  ['the higher one of two beside each other', [part(330, 420), part(310, 480)], 298],
  ['what comes after a gap', [part(120, 380), part(500, 600)], 488],
  ['the rest of what is higher than the view', [part(50, 900)], 368],
  ['the beginning of what is higher than the view', [part(120, 380), part(420, 900)], 408],
  ['the end, where all was seen', [part(120, 380)], 400],
])('a press on the down arrow brings %s', (_, parts, offset) => {
  expect(nextOffset(view, parts)).toBe(offset);
});
