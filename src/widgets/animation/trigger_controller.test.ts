import { expect, test, vi } from 'vitest';
import { TapBounceController } from './tap_bounce';

test('a TriggerController starts only the animation of the component that was attached last', () => {
  const controller = new TapBounceController();
  const [first, second] = [vi.fn(), vi.fn()];
  controller.triggerBounce();
  const detachFirst = controller.attach(first);
  const detachSecond = controller.attach(second);
  detachFirst();
  controller.triggerBounce();
  detachSecond();
  controller.triggerBounce();
  expect([first, second].map(trigger => trigger.mock.calls.length)).toEqual([0, 1]);
});
