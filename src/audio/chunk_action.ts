/** Guitar sound is rendered in chunks of equal length. A `ChunkAction` says which notes start or end with a chunk. */

export const SAMPLE_RATE = 44_100;
export const CHUNK_SAMPLES = 2_176;
/** Rounded duration of a chunk of sound. The exact duration is 49.3 ms. */
export const CHUNK_MS = 50;

export interface ChunkAction {
  /** Index of the chunk of sound in which the notes start or end. The first chunk after playback starts has index 0. */
  readonly chunk: number;
  readonly keysOn: readonly number[];
  readonly keysOff: readonly number[];
  /** True to end all current notes before the new notes start. */
  readonly allOff: boolean;
  /** Volume factor at the start of a chunk of sound. During the chunk, the factor changes evenly to `endGain`. */
  readonly startGain: number;
  readonly endGain: number;
  /** MIDI velocity of the new notes, from 0 to 127. */
  readonly velocity: number;
  /** Called when the chunk of sound becomes audible. */
  readonly callback?: () => void;
}

/** Action for a chunk of sound in which no note starts or ends. */
export const none: ChunkAction = {
  chunk: 0,
  keysOn: [],
  keysOff: [],
  allOff: false,
  startGain: 1,
  endGain: 1,
  velocity: 0,
};

/** Returns an action that fades out the previous sound within one chunk (50 ms), from the volume factor `gain` to 0. */
export const transition = (gain: number): ChunkAction => ({
  ...none,
  allOff: true,
  startGain: gain,
  endGain: 0,
});
