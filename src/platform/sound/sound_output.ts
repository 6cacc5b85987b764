/** Plays rendered sound: blocks of 16-bit mono samples at 44,100 Hz. */
export interface SoundOutput {
  /** Resolves when the browser allows sound, which is after the learner's first touch. */
  open(): Promise<void>;
  /** Adds a block to the output's queue. Resolves when the next block is needed. */
  write(samples: Int16Array<ArrayBuffer>): Promise<void>;
  /** Number of samples in the queue. */
  readonly buffered: number;
  /** Fades out the queued sound, and resolves every pending `open` and `write`. */
  close(): Promise<void>;
}

export const OUTPUT_RATE = 44_100;
