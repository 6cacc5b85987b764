/** Plays blocks of samples on the browser's audio thread, and requests the next block when few samples are left. */

import { LOW_SAMPLES, SampleQueue } from './sample_queue';

// TypeScript's standard types don't include the classes and functions of the browser's audio thread.
declare class AudioWorkletProcessor {
  readonly port: MessagePort;
}
declare function registerProcessor(name: string, processor: new () => AudioWorkletProcessor): void;

class BlockPlayer extends AudioWorkletProcessor {
  private readonly queue = new SampleQueue();
  private hasAsked = true;

  constructor() {
    super();
    this.port.onmessage = ({ data }: MessageEvent<Int16Array | 'interrupt'>) => {
      this.hasAsked = data === 'interrupt';
      if (data === 'interrupt') this.queue.interrupt();
      else this.queue.add(data);
    };
  }

  process(_inputs: unknown, [[channel]]: [[Float32Array]]): boolean {
    for (let index = 0; index < channel.length; index++) channel[index] = this.queue.next() / 32_768;
    if (!this.hasAsked && this.queue.left <= LOW_SAMPLES) {
      this.hasAsked = true;
      this.port.postMessage(this.queue.left);
    }
    return true;
  }
}

registerProcessor('block-player', BlockPlayer);
