/*
 * Checks that a shape moved to higher strings keeps its interval, and that the visible range moves
 * with it.
 */
import { expect, test } from 'vitest';
import { readShape } from '../../theory/neck/frets';
import { moveUp } from './interval_shapes';

// Each string adds 7 frets, and the B string one more: 2 + 7 * 4 + 1 = 31. The last shape runs out
// of strings.
test.each([
  ['5 7 x x x x', 1, 'x 12 14 x x x', 9],
  ['5 7 x x x x', 3, 'x x x 26 29 x', 23],
  ['5 7 x x x x', 4, 'x x x x 34 36', 31],
  ['5 x x x 5 x', 2, undefined, undefined],
])('the shape "%s", moved up by %i strings, becomes "%s"', (shape, strings, moved, startFret) => {
  const window = moveUp({ startFret: 2, frets: readShape(shape) }, strings);
  expect(window?.frets).toEqual(moved && readShape(moved));
  expect(window?.startFret).toBe(startFret);
});
