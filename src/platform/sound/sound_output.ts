/** Where rendered sound goes: blocks of 16-bit mono samples at 44,100 Hz. */
export interface SoundOutput {
  /** Resolves when blocks will be heard. Browsers keep silent until the first touch; that moment is waited for. */
  open(): Promise<void>;
  /** Hands over a block; resolves when the output wants the next one. */
  write(samples: Int16Array<ArrayBuffer>): Promise<void>;
  /** How many samples wait to be heard. */
  readonly buffered: number;
  /** Ends what waits, without a click, and every pending `open` and `write`. */
  close(): Promise<void>;
}

export const OUTPUT_RATE = 44_100;
