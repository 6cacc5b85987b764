import { expect, it } from 'vitest';
import { SampleQueue } from './sample_queue';

it('the sound fades out before a gap and fades in after the gap', () => {
  const queue = new SampleQueue();
  const block = new Int16Array(2_000).fill(10_000);
  const play = (length: number) => Array.from({ length }, () => queue.next());

  queue.add(block);
  const beforeGap = play(2_500);
  queue.add(block);
  queue.add(block);
  const samples = [...beforeGap, ...play(2_000)];

  const jumps = samples.slice(1).map((sample, index) => Math.abs(sample - (samples[index] ?? 0)));
  expect(Math.max(...jumps)).toBeLessThan(25);
  expect([samples[0], samples[2_250], samples.at(-1)]).toEqual([10_000, 0, 10_000]);
});
