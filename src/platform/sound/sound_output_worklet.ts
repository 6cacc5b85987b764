import { LOW_SAMPLES } from './sample_queue';
import type { SoundOutput } from './sound_output';
import processorUrl from './sound_output_processor.ts?worker&url';
import { SoundOutputSession } from './sound_output_session';

/** Plays sound on the browser's audio thread, which is available only over HTTPS and on localhost. */
export class WorkletSoundOutput implements SoundOutput {
  private session?: SoundOutputSession;
  private player?: Promise<AudioWorkletNode>;
  private port?: MessagePort;
  private samplesLeft = 0;
  private wantsNext = () => {};

  get buffered(): number {
    return this.samplesLeft;
  }

  /** Starts the audio thread early, so that the first sound isn't late. Ignores errors, because `open` reports them. */
  prepare(): void {
    try {
      this.session ??= new SoundOutputSession();
      this.player ??= this.connect(this.session.context);
      this.player.catch(() => {});
    } catch {}
  }

  async open(): Promise<void> {
    this.session ??= new SoundOutputSession();
    const running = this.session.start();
    this.player ??= this.connect(this.session.context);
    this.port = (await this.player).port;
    await running;
  }

  write(samples: Int16Array<ArrayBuffer>): Promise<void> {
    this.samplesLeft += samples.length;
    this.port?.postMessage(samples, [samples.buffer]);
    // Doesn't wait for a request from the audio thread, because a touch often keeps the page busy for a while.
    if (this.samplesLeft <= LOW_SAMPLES) return Promise.resolve();
    return new Promise(resolve => {
      this.wantsNext = resolve;
    });
  }

  interrupt(): void {
    this.port?.postMessage('interrupt');
    this.samplesLeft = 0;
    this.wantsNext();
  }

  async close(): Promise<void> {
    this.interrupt();
    this.session?.stop();
  }

  private async connect(context: AudioContext): Promise<AudioWorkletNode> {
    await context.audioWorklet.addModule(processorUrl);
    const player = new AudioWorkletNode(context, 'block-player', {
      numberOfInputs: 0,
      outputChannelCount: [1],
    });
    player.port.onmessage = ({ data }: MessageEvent<number>) => {
      this.samplesLeft = data;
      this.wantsNext();
    };
    player.connect(context.destination);
    return player;
  }
}
