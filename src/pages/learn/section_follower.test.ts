/*
 * Checks how scroll offsets map to sections, and when the button for the section list appears and
 * disappears. Fake timers control both `Date.now` and `setTimeout`, so the delays pass without
 * real waiting.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SectionFollower, sectionAt } from './section_follower';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

/**
 * The sections end at 100, 150 and 350. An end already belongs to the next section, so 100 gives
 * index 1 and 350 gives none.
 */
const sections = new Map([
  ['Basics', 100],
  ['Chords', 50],
  ['Scales', 200],
]);

it.each([
  [0, 0],
  [99.5, 0],
  [100, 1],
  [150, 2],
  [350, undefined],
])('at the scroll offset %d, the index of the visible section is %s', (offset, section) =>
  expect(sectionAt(sections, offset)).toBe(section),
);

/**
 * Sends an event every 100 ms, without a pause after the last one. The offset 120 lies in the
 * second section.
 */
function scroll(follower: SectionFollower, milliseconds: number) {
  for (let time = 0; time <= milliseconds; time += 100) {
    follower.onScroll(120);
    if (time < milliseconds) vi.advanceTimersByTime(100);
  }
}

it('the button for the list of sections appears during scrolling and disappears 1 s after scrolling stops', () => {
  const follower = new SectionFollower();
  follower.sections = sections;
  scroll(follower, 500);
  // Exactly 500 ms isn't enough, because the follower requires more than the delay.
  expect([follower.handleVisible.get(), follower.currentIndex.get()]).toEqual([false, 1]);
  // Starts at 500 ms, so its second event comes at 600 ms.
  scroll(follower, 100);
  expect(follower.handleVisible.get()).toBe(true);
  vi.advanceTimersByTime(999);
  expect(follower.handleVisible.get()).toBe(true);
  vi.advanceTimersByTime(1);
  expect(follower.handleVisible.get()).toBe(false);
});

it('the button for the list of sections stays visible while the list is open', () => {
  const follower = new SectionFollower();
  follower.setExpanded(true);
  vi.advanceTimersByTime(5000);
  expect(follower.handleVisible.get()).toBe(true);
  follower.setExpanded(false);
  vi.advanceTimersByTime(1000);
  expect(follower.handleVisible.get()).toBe(false);
});
