import { expect, test } from 'vitest';
import { PressGuard } from './guarded_press';

test('PressGuard ignores presses within the given interval after the last accepted press', () => {
  const guard = new PressGuard();
  expect([0, 100, 199, 200, 250, 450].map(time => guard.accepts(200, time))).toEqual([
    true,
    false,
    false,
    true,
    false,
    true,
  ]);
});
