import type { ChordInterval } from './chord_interval';
import { MusicNote } from './music_note';

const { aSharp, dSharp, gSharp } = MusicNote;

/** Chord, scale or other group of notes above a root. */
interface ChordOrScale {
  readonly intervals: Iterable<ChordInterval>;
}

/**
 * Returns the name of a key, such as A♯ or B♭, for all chords and scales that are `shown` together. Chooses the name for
 * which their notes need fewer accidentals: for a major chord, B♭ D F instead of A♯ C𝄪 E♯. If both names need equally
 * many, `preferFlat` decides. By default, the more common name is used: B♭, C♯, E♭, F♯ or A♭.
 */
export function keyName(
  key: MusicNote,
  shown: Iterable<ChordOrScale>,
  { preferFlat = key.source === gSharp }: { preferFlat?: boolean } = {},
): MusicNote {
  const sharp = key.source;
  const { flat } = sharp;
  if (!flat) return sharp;
  const tones = [...new Set([...shown].flatMap(({ intervals }) => [...intervals]))];
  const accidentals = (name: MusicNote) =>
    tones.reduce((sum, interval) => sum + Math.abs(interval.accidental(name)), 0);
  // Number of accidentals that the sharp name must save. A♯ and D♯ must save two, because people say B♭dim and E♭min.
  const minimum = sharp === aSharp || sharp === dSharp ? 2 : preferFlat ? 1 : 0;
  return accidentals(flat) - accidentals(sharp) >= minimum ? sharp : flat;
}
