import { expect, test } from 'vitest';
import { placeBubble } from './bubble_place';

const phone = { width: 400, height: 800 };
const lying = { width: 800, height: 400 };
const bubble = { width: 300, height: 240 };

test.each([
  ['under a button at the top', phone, [180, 10, 40, 40], { side: 'below', left: 50, top: 74, arrow: 150 }],
  ['over one in the corner', phone, [350, 740, 40, 40], { side: 'above', left: 84, top: 476, arrow: 256 }],
  ['next to one on a low screen', lying, [20, 180, 40, 40], { side: 'right', left: 84, top: 80, arrow: 120 }],
  [
    'on top of what fills the screen',
    phone,
    [0, 50, 400, 740],
    { side: 'over', left: 50, top: 16, arrow: 150 },
  ],
] as const)('a bubble stands %s', (_, screen, [left, top, width, height], place) => {
  expect(placeBubble({ left, top, width, height }, bubble, screen)).toEqual(place);
});
