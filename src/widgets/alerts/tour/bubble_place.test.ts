import { expect, test } from 'vitest';
import { placeBubble } from './bubble_place';

const phone = { width: 400, height: 800 };
const lying = { width: 800, height: 400 };
/** A text of so many square pixels, whatever its width. */
const bubbleWithin = (room: number) => {
  const width = Math.min(room, 300);
  return { width, height: 72_000 / width };
};

test.each([
  ['under a button at the top', phone, [180, 10, 40, 40], { side: 'below', left: 50, top: 74, arrow: 150 }],
  ['over one in the corner', phone, [350, 740, 40, 40], { side: 'above', left: 84, top: 476, arrow: 256 }],
  ['next to one on a low screen', lying, [20, 180, 40, 40], { side: 'right', left: 84, top: 80, arrow: 120 }],
  ['narrower where it has to', lying, [257, 60, 500, 280], { side: 'left', left: 8, top: 40, arrow: 160 }],
  ['on top of what fills the screen', phone, [0, 50, 400, 740], { side: 'over', left: 50, top: 16 }],
] as const)('a bubble stands %s', (_, screen, [left, top, width, height], place) => {
  expect(placeBubble({ left, top, width, height }, bubbleWithin, screen)).toMatchObject(place);
});
