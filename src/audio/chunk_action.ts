/** Sound is rendered in chunks; an action says what changes at the start of one. */

export const SAMPLE_RATE = 44_100;
export const CHUNK_SAMPLES = 2_176;
/** What all timing counts for a chunk, though it lasts 49.3 ms. */
export const CHUNK_MS = 50;

export interface ChunkAction {
  /** Counted from the start of the request. */
  readonly chunk: number;
  readonly keysOn: readonly number[];
  readonly keysOff: readonly number[];
  /** Releases every sounding note before the keys are applied. */
  readonly allOff: boolean;
  /** The gain runs from the first to the second across the chunk. */
  readonly startGain: number;
  readonly endGain: number;
  /** Of the keys switched on, 0 to 127. */
  readonly velocity: number;
  /** Run when the chunk is heard. */
  readonly callback?: () => void;
}

/** A chunk of whatever sounds already. */
export const none: ChunkAction = {
  chunk: 0,
  keysOn: [],
  keysOff: [],
  allOff: false,
  startGain: 1,
  endGain: 1,
  velocity: 0,
};

/** Takes the sound of an earlier request from its gain to silence. */
export const transition = (gain: number): ChunkAction => ({
  ...none,
  allOff: true,
  startGain: gain,
  endGain: 0,
});
