import { OUTPUT_RATE } from './sound_output';

/** Events in which a browser lets a page start to sound. */
const TOUCHES = ['pointerdown', 'pointerup', 'touchend', 'keydown', 'click'];
/** Starting the device again takes a moment, so it runs on for a while after the last sound. */
const IDLE_MS = 5_000;

/**
 * One audio context of the browser. It stays silent until the first touch and can be taken away at any time, by a
 * phone call for instance, so every touch brings it back while it is wanted.
 */
export class SoundOutputSession {
  readonly context = new AudioContext({ sampleRate: OUTPUT_RATE, latencyHint: 'interactive' });
  #isWanted = false;
  #idle: ReturnType<typeof setTimeout> | undefined;
  #waiting: (() => void)[] = [];
  readonly #closed = new AbortController();

  constructor() {
    const options = { capture: true, passive: true, signal: this.#closed.signal };
    for (const touch of TOUCHES) addEventListener(touch, () => this.#isWanted && this.#wake(), options);
    this.context.addEventListener('statechange', () => this.context.state === 'running' && this.#settle());
  }

  /** Resolves when the context runs, or `stop` is called. */
  start(): Promise<void> {
    clearTimeout(this.#idle);
    this.#isWanted = true;
    if (this.context.state === 'running') return Promise.resolve();
    this.#wake();
    return new Promise(resolve => this.#waiting.push(resolve));
  }

  stop(): void {
    this.#isWanted = false;
    this.#settle();
    clearTimeout(this.#idle);
    this.#idle = setTimeout(() => void this.context.suspend(), IDLE_MS);
  }

  /** Gives the device back for good. */
  close(): void {
    this.stop();
    clearTimeout(this.#idle);
    this.#closed.abort();
    this.context.close().catch(() => {});
  }

  #wake(): void {
    // Refused outside a touch; the next touch tries again.
    if (this.context.state !== 'running') this.context.resume().catch(() => {});
  }

  #settle(): void {
    for (const resolve of this.#waiting.splice(0)) resolve();
  }
}
