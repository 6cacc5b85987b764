import { expect, test } from 'vitest';
import { isWideBar } from './library_control';

test.each([
  [10, 660, false],
  [10, 661, true],
  [0, 100, false],
])('%i controls in a bar of %i pixels fit into one line: %s', (controls, extent, wide) => {
  expect(isWideBar(extent, controls)).toBe(wide);
});
