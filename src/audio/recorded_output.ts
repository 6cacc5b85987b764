/** Test helpers: an audio output that records the samples, and functions that measure pitch in a recording. */

import { SampleQueue } from '../platform/sound/sample_queue';
import type { SoundOutput } from '../platform/sound/sound_output';
import { CHUNK_SAMPLES, SAMPLE_RATE } from './chunk_action';

export class RecordedOutput implements SoundOutput {
  readonly buffered = 0;
  chunks: Int16Array[] = [];
  /** Functions to call while sound is recorded. The function with the key 5 is called after chunk 5. */
  readonly after = new Map<number, () => void>();
  private readonly queue = new SampleQueue();
  private written = 0;
  private onClose = () => {};

  async open(): Promise<void> {}

  /** Plays the previous chunk. The new chunk stays in the queue, so that it can be interrupted. */
  async write(samples: Int16Array): Promise<void> {
    const length = this.queue.left;
    this.queue.add(samples);
    this.playSamples(length);
    this.after.get(this.written++)?.();
  }

  interrupt(): void {
    this.queue.interrupt();
  }

  async close(): Promise<void> {
    this.playSamples(this.queue.left);
    this.queue.interrupt();
    this.onClose();
  }

  private playSamples(length: number): void {
    if (length > 0) this.chunks.push(Int16Array.from({ length }, () => this.queue.next()));
  }

  /** Calls `request` and returns the sound that it plays. */
  async record(request: () => void): Promise<Int16Array> {
    this.chunks = [];
    this.written = 0;
    const closed = new Promise<void>(resolve => {
      this.onClose = resolve;
    });
    request();
    await closed;
    // Waits for the `GuitarPlayer`, which finishes its work shortly after the output has closed.
    await new Promise(resolve => setTimeout(resolve));
    return Int16Array.from(this.chunks.flatMap(chunk => Array.from(chunk)));
  }
}

export const chunkOf = (samples: Int16Array, chunk: number) =>
  samples.subarray(chunk * CHUNK_SAMPLES, (chunk + 1) * CHUNK_SAMPLES);

export const frequencyOf = (key: number) => 440 * 2 ** ((key - 69) / 12);

export interface PartialTone {
  readonly frequency: number;
  readonly energy: number;
}

/** Measures the exact frequency and the energy of the partial (overtone) near the frequency `expected`. */
function partialNear(samples: ArrayLike<number>, expected: number, fundamental: number): PartialTone {
  const length = Math.round((6 * SAMPLE_RATE) / fundamental);
  const hop = Math.round(SAMPLE_RATE / fundamental / 1.5);
  const speed = (2 * Math.PI * expected) / SAMPLE_RATE;
  const window = Array.from(
    { length },
    (_, index) => 0.5 - 0.5 * Math.cos((2 * Math.PI * (index + 0.5)) / length),
  );
  const cosines = window.map((weight, index) => weight * Math.cos(speed * index));
  const sines = window.map((weight, index) => weight * Math.sin(speed * index));

  let [re, im, previousRe, previousIm] = [0, 0, 0, 0];
  for (let start = 0; start + length <= samples.length; start += hop) {
    let [x, y] = [0, 0];
    for (let index = 0; index < length; index++) {
      const sample = samples[start + index] as number;
      x += sample * (cosines[index] as number);
      y -= sample * (sines[index] as number);
    }
    re += x * previousRe + y * previousIm;
    im += y * previousRe - x * previousIm;
    [previousRe, previousIm] = [x, y];
  }
  // Difference between the measured and the expected change of the sound wave's phase, in full cycles.
  const turns = (Math.atan2(im, re) - speed * hop) / (2 * Math.PI);
  const surplus = turns - Math.round(turns);
  return { frequency: expected + (surplus * SAMPLE_RATE) / hop, energy: Math.hypot(re, im) };
}

/** Measures the first six partials (overtones) of a tone whose pitch is near a MIDI key. */
export function partialsOf(samples: ArrayLike<number>, key: number): PartialTone[] {
  const fundamental = frequencyOf(key);
  return [1, 2, 3, 4, 5, 6].map(number => partialNear(samples, number * fundamental, fundamental));
}

/** Returns the difference in pitch between a recorded tone and a MIDI key, in cents. Positive if the tone is higher. */
export function centsFrom(samples: ArrayLike<number>, key: number): number {
  let [sum, total] = [0, 0];
  partialsOf(samples, key).forEach(({ frequency, energy }, index) => {
    sum += energy * 1200 * Math.log2(frequency / ((index + 1) * frequencyOf(key)));
    total += energy;
  });
  return sum / total;
}
