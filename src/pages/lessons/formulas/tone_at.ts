import type { ChordInterval } from '../../../theory/notes/chord_interval';

/** Returns the interval in `tones` with the same pitch class as `box`, for example ♯9 for ♭3. */
export const toneAt = (tones: ReadonlySet<ChordInterval> | undefined, box: ChordInterval) =>
  [...(tones ?? [])].find(tone => tone.realIndex === box.realIndex);
