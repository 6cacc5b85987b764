import { loadAsset } from './assets';
import { SoundOutputSession } from './sound_output_session';

/** Plays short sounds at once. After `deinit` all its sources are gone. */
export interface SoundEffectsEngine<Source> {
  readonly name: string;
  readonly isInitialized: boolean;
  init(): Promise<void>;
  deinit(): void;
  /** Fails with `SoundEffectsEngineLost` when only a restart can help. */
  load(asset: string): Promise<Source>;
  play(source: Source): void;
  dispose(source: Source): void;
}

/** The device took the engine's audio away while it was loading. */
export class SoundEffectsEngineLost extends Error {}

export class WebSoundEffectsEngine implements SoundEffectsEngine<AudioBuffer> {
  readonly name = 'Web Audio';
  #session: SoundOutputSession | undefined;
  readonly #sources = new Set<AudioBuffer>();

  get isInitialized(): boolean {
    return this.#session !== undefined;
  }

  async init(): Promise<void> {
    this.#session ??= new SoundOutputSession();
  }

  deinit(): void {
    this.#sources.clear();
    this.#session?.close();
    this.#session = undefined;
  }

  async load(asset: string): Promise<AudioBuffer> {
    const bytes = await loadAsset(asset);
    const session = this.#session;
    if (!session || session.context.state === 'closed') throw new SoundEffectsEngineLost();
    const source = await session.context.decodeAudioData(bytes);
    this.#sources.add(source);
    // Running from now on, so that no sound has to wait for the device.
    void session.start();
    return source;
  }

  play(source: AudioBuffer): void {
    if (!this.#session) return;
    const { context } = this.#session;
    void this.#session.start();
    const player = new AudioBufferSourceNode(context, { buffer: source });
    player.connect(context.destination);
    player.start();
  }

  dispose(source: AudioBuffer): void {
    this.#sources.delete(source);
    if (this.#sources.size === 0) this.#session?.stop();
  }
}
