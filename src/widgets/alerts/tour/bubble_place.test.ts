/*
 * Checks where `placeBubble` puts a bubble of constant area for targets at different places on
 * upright and wide screens.
 */
import { expect, test } from 'vitest';
import { placeBubble } from './bubble_place';

const phone = { width: 400, height: 800 };
const landscape = { width: 800, height: 400 };
/** Returns the size of a text bubble with the maximum width `room`. A narrower bubble is taller. */
const bubbleWithin = (room: number) => {
  const width = Math.min(room, 300);
  // In the fourth case, the target's left edge of 257 minus the gap of 24 and the margin of 8
  // leaves a room of 225, so the bubble is 225 wide and 320 high.
  return { width, height: 72_000 / width };
};

test.each([
  [
    'below a button at the top of the screen',
    phone,
    [180, 10, 40, 40],
    { side: 'below', left: 50, top: 74, arrow: 150 },
  ],
  [
    'above a button in the bottom corner',
    phone,
    [350, 740, 40, 40],
    { side: 'above', left: 84, top: 476, arrow: 256 },
  ],
  [
    'beside a button in landscape',
    landscape,
    [20, 180, 40, 40],
    { side: 'right', left: 84, top: 80, arrow: 120 },
  ],
  [
    'with a smaller width if there is little space beside the target',
    landscape,
    [257, 60, 500, 280],
    { side: 'left', left: 8, top: 40, arrow: 160 },
  ],
  ['over a target that fills the screen', phone, [0, 50, 400, 740], { side: 'over', left: 50, top: 16 }],
] as const)('placeBubble puts a tour bubble %s', (_, screen, [left, top, width, height], place) => {
  // `toMatchObject` leaves `room` and `covered` unchecked, and in the last case `arrow` too.
  expect(placeBubble({ left, top, width, height }, bubbleWithin, screen)).toMatchObject(place);
});
