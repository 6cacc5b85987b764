import { expect, test } from 'vitest';
import { placeBubble } from './bubble_place';

const screen = { width: 400, height: 800 };
const bubble = { width: 300, height: 200 };

test.each([
  [
    'a button at the top',
    { left: 180, top: 10, width: 40, height: 40 },
    { top: 74, left: 50, arrow: 150, below: true },
  ],
  [
    'a button in the lower corner',
    { left: 350, top: 740, width: 40, height: 40 },
    { top: 516, left: 84, arrow: 260, below: false },
  ],
  [
    'a card as high as the screen',
    { left: 0, top: 50, width: 400, height: 740 },
    { top: 16, left: 50, arrow: 150, below: false },
  ],
])('a bubble stays on the screen beside %s', (_, target, place) => {
  expect(placeBubble(target, bubble, screen)).toEqual(place);
});
