import type { ChordInterval } from './chord_interval';
import type { MusicNote } from './music_note';

/**
 * Returns the sharp or flat name of a key, depending on which one needs fewer accidentals for a chord or scale. For a
 * major chord, A♯ becomes B♭, because B♭ D F is simpler than A♯ C𝄪 E♯. If both names need the same number of
 * accidentals, like F♯ and G♭ major, `preferFlat` decides.
 */
export function simplestKeyName(
  key: MusicNote,
  { intervals }: { readonly intervals: Iterable<ChordInterval> },
  { preferFlat = false }: { preferFlat?: boolean } = {},
): MusicNote {
  const sharp = key.source;
  const { flat } = sharp;
  if (!flat) return sharp;
  const tones = [...intervals];
  const accidentals = (name: MusicNote) =>
    tones.reduce((sum, interval) => sum + Math.abs(interval.accidental(name)), 0);
  const difference = accidentals(flat) - accidentals(sharp);
  return difference < 0 || (difference === 0 && preferFlat) ? flat : sharp;
}
