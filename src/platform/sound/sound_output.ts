/** Plays generated sound, which consists of blocks of 16-bit mono samples at 44,100 Hz. */
export interface SoundOutput {
  /** Starts the output. Resolves when the browser allows sound, which is after the learner's first touch. */
  open(): Promise<void>;
  /** Adds a block of samples to the queue. Resolves when the next block is needed. */
  write(samples: Int16Array<ArrayBuffer>): Promise<void>;
  /** Fades out the sound in the queue while the next block already starts. Resolves a pending `write`. */
  interrupt(): void;
  /** Number of samples that are in the queue and haven't been played yet. */
  readonly buffered: number;
  /** Fades out the sound, empties the queue, and resolves every pending `open` and `write`. */
  close(): Promise<void>;
}

export const OUTPUT_RATE = 44_100;
