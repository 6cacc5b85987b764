import { expect, it } from 'vitest';
import { SampleQueue } from './sample_queue';

const loud = () => new Int16Array(2_000).fill(10_000);

const play = (queue: SampleQueue, length: number) => Array.from({ length }, () => queue.next());

const largestJump = (samples: readonly number[]) =>
  Math.max(...samples.slice(1).map((sample, index) => Math.abs(sample - (samples[index] ?? 0))));

it('the sound fades out before a gap and fades in after the gap', () => {
  const queue = new SampleQueue();
  queue.add(loud());
  const beforeGap = play(queue, 2_500);
  queue.add(loud());
  queue.add(loud());
  const samples = [...beforeGap, ...play(queue, 2_000)];

  expect(largestJump(samples)).toBeLessThan(25);
  expect([samples[0], samples[2_250], samples.at(-1)]).toEqual([10_000, 0, 10_000]);
});

it('interrupted sound fades out while the next block already plays', () => {
  const queue = new SampleQueue();
  for (let count = 0; count < 3; count++) queue.add(loud());
  const beforeInterruption = play(queue, 100);
  queue.interrupt();
  queue.add(new Int16Array(3_000));
  const samples = [...beforeInterruption, ...play(queue, 3_000)];

  expect(largestJump(samples)).toBeLessThan(25);
  expect([samples[0], samples.at(-1), queue.left]).toEqual([10_000, 0, 0]);
});
