import { expect, test } from 'vitest';
import { isWideBar } from './library_control';

test.each([
  ['five menus and five toggles', 10, 660, false],
  ['the same with a pixel more', 10, 661, true],
  ['none at all', 0, 100, false],
])('one line for %s', (_, controls, extent, wide) => {
  expect(isWideBar(extent, controls)).toBe(wide);
});
