import { OUTPUT_RATE } from './sound_output';

/** Browsers allow a page to start playing sound only during one of these events. */
const TOUCHES = ['pointerdown', 'pointerup', 'touchend', 'keydown', 'click'];

/**
 * Time after a sound until the audio device is released. The next sound often follows soon, and starting the device
 * again takes up to a second in Firefox.
 */
const IDLE_MS = 30_000;

/** Time until a hidden page releases the audio device: long enough to fade out the last notes. */
const HIDDEN_IDLE_MS = 200;

/**
 * Keeps an audio context running while sound is wanted. Browsers start a context only after a touch and may suspend it
 * at any time, for example during a phone call, so every touch resumes the context.
 */
export class SoundOutputSession {
  readonly context = new AudioContext({ sampleRate: OUTPUT_RATE, latencyHint: 'interactive' });
  private isWanted = false;
  private idle: ReturnType<typeof setTimeout> | undefined;
  private waiting: (() => void)[] = [];
  private readonly closed = new AbortController();

  constructor() {
    soundInSilentMode();
    const options = { capture: true, passive: true, signal: this.closed.signal };
    for (const touch of TOUCHES) addEventListener(touch, () => this.isWanted && this.wake(), options);
    document.addEventListener('visibilitychange', () => this.isWanted || this.stop(), options);
    this.context.addEventListener('statechange', () => this.context.state === 'running' && this.settle());
    // Some browsers start a new audio context immediately. `stop` suspends it if no sound is played within 30 seconds.
    this.stop();
  }

  /** Starts the audio context. Resolves when the context is running, or when `stop` is called. */
  start(): Promise<void> {
    clearTimeout(this.idle);
    this.isWanted = true;
    // Resumes the audio context even if it is running, because an earlier call of `suspend` might still stop it.
    this.wake();
    if (this.context.state === 'running') return Promise.resolve();
    return new Promise(resolve => this.waiting.push(resolve));
  }

  stop(): void {
    this.isWanted = false;
    this.settle();
    clearTimeout(this.idle);
    const delay = document.hidden ? HIDDEN_IDLE_MS : IDLE_MS;
    this.idle = setTimeout(() => void this.context.suspend(), delay);
  }

  /** Releases the audio device. The session can't be used afterwards. */
  close(): void {
    this.stop();
    clearTimeout(this.idle);
    this.closed.abort();
    this.context.close().catch(() => {});
  }

  private wake(): void {
    // Ignores errors: before the learner's first touch, browsers refuse to start sound. Each touch tries again.
    this.context.resume().catch(() => {});
  }

  private settle(): void {
    for (const resolve of this.waiting.splice(0)) resolve();
  }
}

/** Makes the app audible on iPhones in silent mode, which mutes pages unless their audio type is "playback". */
function soundInSilentMode(): void {
  const { audioSession } = navigator as Navigator & { audioSession?: { type: string } };
  if (audioSession) audioSession.type = 'playback';
}
