import { expect, test } from 'vitest';
import { PressGuard } from './guarded_press';

test('presses count again once the interval since the last counted one has passed', () => {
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
