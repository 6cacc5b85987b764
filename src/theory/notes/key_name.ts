import type { ChordInterval } from './chord_interval';
import type { MusicNote } from './music_note';

/**
 * Names a key as music books do: of its sharp and its flat name, returns the one that spells the chord or scale with
 * fewer accidentals. Major chord on A♯ or B♭ → B♭, because B♭ D F is simpler than A♯ C𝄪 E♯. When both names need as
 * many accidentals (F♯ and G♭ major), `preferFlat` decides.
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
