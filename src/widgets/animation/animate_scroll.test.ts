import { afterEach, expect, test, vi } from 'vitest';
import { animateScroll, offsetFor } from './animate_scroll';

afterEach(() => {
  vi.unstubAllGlobals();
});

/** Creates a view that can scroll without a browser. `nextFrame` runs the animation for 50 milliseconds. */
function createView() {
  const view = Object.assign(new EventTarget(), { scrollTop: 0, style: { removeProperty() {} } });
  let frame: ((now: number) => void) | undefined;
  let now = performance.now();
  vi.stubGlobal('requestAnimationFrame', (callback: typeof frame) => {
    frame = callback;
  });
  vi.stubGlobal('cancelAnimationFrame', () => {
    frame = undefined;
  });
  const nextFrame = () => {
    const step = frame;
    frame = undefined;
    now += 50;
    step?.(now);
  };
  return { view: view as unknown as HTMLElement, nextFrame };
}

test('animateScroll reaches the end of a list that grows and corrects its scroll offset during the animation', () => {
  const { view, nextFrame } = createView();
  let end = 1000;
  animateScroll(view, () => end, 400);
  for (let count = 0; count < 12; count++) {
    nextFrame();
    if (count > 8) continue;
    view.scrollTop -= 30;
    end += 100;
  }
  expect(view.scrollTop).toBe(1900);
});

test('animateScroll stops when the learner turns the mouse wheel', () => {
  const { view, nextFrame } = createView();
  animateScroll(view, 1000, 400);
  nextFrame();
  view.dispatchEvent(new Event('wheel'));
  const stoppedAt = view.scrollTop;
  nextFrame();
  expect(view.scrollTop).toBe(stoppedAt);
});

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
