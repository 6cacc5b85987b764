import { expect, test } from 'vitest';
import { midiKeyOf } from '../../../lessons/notes/tones';
import { wholeSteps } from './whole_steps';

test('natural notes are a whole step apart, but E–F and B–C are half a step apart', () => {
  const keys = ['C3', 'D3', 'E3', 'F3', 'G3', 'A3', 'B3', 'C4'].map(midiKeyOf);
  const steps = keys.slice(1).map((key, index) => wholeSteps(key - (keys[index] ?? 0)));
  expect(steps.join(' ')).toBe('1 1 ½ 1 1 1 ½');
});
