/** Plays blocks of samples on the browser's audio thread, and requests the next block when few samples are left. */

// TypeScript's standard types don't include the classes and functions of the browser's audio thread.
declare class AudioWorkletProcessor {
  readonly port: MessagePort;
}
declare function registerProcessor(name: string, processor: new () => AudioWorkletProcessor): void;

/**
 * The next block of sound is requested when only this many samples (74 ms) are left to play. A higher number delays
 * the sound after a touch, a lower number causes gaps.
 */
const LOW_SAMPLES = 3_264;
const FADE_SAMPLES = 512;

class BlockPlayer extends AudioWorkletProcessor {
  private blocks: Int16Array[] = [];
  private position = 0;
  private left = 0;
  private hasAsked = true;

  constructor() {
    super();
    this.port.onmessage = ({ data }: MessageEvent<Int16Array | 'end'>) => {
      if (data === 'end') return this.end();
      this.blocks.push(data);
      this.left += data.length;
      this.hasAsked = false;
    };
  }

  process(_inputs: unknown, [[channel]]: [[Float32Array]]): boolean {
    for (let index = 0; index < channel.length && this.left > 0; index++) channel[index] = this.next();
    if (!this.hasAsked && this.left <= LOW_SAMPLES) {
      this.hasAsked = true;
      this.port.postMessage(this.left);
    }
    return true;
  }

  private next(): number {
    const block = this.blocks[0] as Int16Array;
    const sample = block[this.position++] as number;
    this.left--;
    if (this.position === block.length) {
      this.blocks.shift();
      this.position = 0;
    }
    return sample / 32_768;
  }

  /** Fades out the sound within 12 ms and drops the rest of the queue. */
  private end(): void {
    const length = Math.min(FADE_SAMPLES, this.left);
    const fade = Int16Array.from({ length }, (_, index) => this.next() * 32_768 * (1 - (index + 1) / length));
    this.blocks = length > 0 ? [fade] : [];
    this.position = 0;
    this.left = length;
    this.hasAsked = true;
  }
}

registerProcessor('block-player', BlockPlayer);
