import { expect, test, vi } from 'vitest';
import { showWhenScrolledUp } from './use_list_scroll';

const event = (type: string, details: object) => Object.assign(new Event(type), details);
const wheel = (deltaY: number) => event('wheel', { deltaY });
const press = event('pointerdown', { clientY: 0 });

/** Simulates a pressed key. The page or one of its buttons has the focus. */
const pressKey = (key: string, { onButton = false } = {}) =>
  Object.defineProperty(event('keydown', { key }), 'target', {
    value: { closest: () => (onButton ? {} : null) },
  });

test.each([
  ['hidden', 'the wheel scrolls down', [wheel(100)]],
  ['shown', 'the wheel scrolls up', [wheel(-100)]],
  ['hidden', 'End is pressed', [pressKey('End')]],
  ['shown', 'Page Up is pressed', [pressKey('PageUp')]],
  ['unchanged', 'Page Down is pressed on a button', [pressKey('PageDown', { onButton: true })]],
  ['unchanged', 'a tap shortens the list after the wheel has scrolled down', [wheel(100), press]],
  ['shown', 'the list reaches its top', [wheel(100)], 0],
])('the bar of a library page is %s when %s', (expected, _, input, scrollTop = 500) => {
  const window = new EventTarget();
  vi.stubGlobal('window', window);
  const scroller = Object.assign(new EventTarget(), { scrollTop });
  let bar = 'unchanged';
  const stop = showWhenScrolledUp(scroller as HTMLElement, visible => {
    bar = visible ? 'shown' : 'hidden';
  });
  for (const event of input) window.dispatchEvent(event);
  scroller.dispatchEvent(new Event('scroll'));
  stop();
  vi.unstubAllGlobals();
  expect(bar).toBe(expected);
});
