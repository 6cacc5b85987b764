import { loadAsset } from '../assets';
import { SoundOutputSession } from './sound_output_session';

/** Plays short sounds without a delay. `deinit` frees all loaded sounds. */
export interface SoundEffectsEngine<Source> {
  readonly name: string;
  readonly isInitialized: boolean;
  init(): Promise<void>;
  deinit(): void;
  /** Loads a sound. Throws `SoundEffectsEngineLost` if the engine must be started again first. */
  load(asset: string): Promise<Source>;
  play(source: Source): void;
  dispose(source: Source): void;
}

/** Thrown when the browser has closed the audio context while a sound was loading. */
export class SoundEffectsEngineLost extends Error {}

export class WebSoundEffectsEngine implements SoundEffectsEngine<AudioBuffer> {
  readonly name = 'Web Audio';
  private session: SoundOutputSession | undefined;

  get isInitialized(): boolean {
    return this.session !== undefined;
  }

  async init(): Promise<void> {
    this.session ??= new SoundOutputSession();
  }

  deinit(): void {
    this.session?.close();
    this.session = undefined;
  }

  async load(asset: string): Promise<AudioBuffer> {
    const bytes = await loadAsset(asset);
    const session = this.session;
    if (!session || session.context.state === 'closed') throw new SoundEffectsEngineLost();
    const source = await session.context.decodeAudioData(bytes);
    wake(session);
    return source;
  }

  play(source: AudioBuffer): void {
    if (!this.session) return;
    const { context } = this.session;
    wake(this.session);
    const player = new AudioBufferSourceNode(context, { buffer: source });
    player.connect(context.destination);
    player.start();
  }

  /** Does nothing: the browser frees unused sounds by itself. */
  dispose(): void {}
}

function wake(session: SoundOutputSession): void {
  void session.start();
  session.stop();
}
