import { OUTPUT_RATE } from './sound_output';

/** Events in which a browser lets a page start to sound. */
const TOUCHES = ['pointerdown', 'pointerup', 'touchend', 'keydown', 'click'];

/**
 * The device runs on for so long after a sound: the next one mostly follows within that time, and needn't wait. In
 * Firefox a start takes up to a second.
 */
const IDLE_MS = 30_000;

/**
 * One audio context of the browser. It stays silent until the first touch and can be taken away at any time, by a
 * phone call for instance, so every touch brings it back while it is wanted.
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
    this.context.addEventListener('statechange', () => this.context.state === 'running' && this.settle());
    // A new context runs at once when it may.
    this.stop();
  }

  /** Resolves when the context runs, or `stop` is called. */
  start(): Promise<void> {
    clearTimeout(this.idle);
    this.isWanted = true;
    // Also when it runs: it may be about to stop.
    this.wake();
    if (this.context.state === 'running') return Promise.resolve();
    return new Promise(resolve => this.waiting.push(resolve));
  }

  stop(): void {
    this.isWanted = false;
    this.settle();
    clearTimeout(this.idle);
    this.idle = setTimeout(() => void this.context.suspend(), IDLE_MS);
  }

  /** Gives the device back for good. */
  close(): void {
    this.stop();
    clearTimeout(this.idle);
    this.closed.abort();
    this.context.close().catch(() => {});
  }

  private wake(): void {
    // Refused outside a touch; the next touch tries again.
    this.context.resume().catch(() => {});
  }

  private settle(): void {
    for (const resolve of this.waiting.splice(0)) resolve();
  }
}

/** An iPhone whose ring switch is off mutes pages, except those that say that they are there to be heard. */
function soundInSilentMode(): void {
  const { audioSession } = navigator as Navigator & { audioSession?: { type: string } };
  if (audioSession) audioSession.type = 'playback';
}
