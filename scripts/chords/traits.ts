/**
 * Properties of voicings. The chord library has a planned number of voicings with each property, such as open
 * strings.
 */

import type { NamedChordType } from '../../src/theory/chords/chord_type';
import type { ChordFrets } from '../../src/theory/neck/frets';
import type { ChordInterval } from '../../src/theory/notes/chord_interval';
import { MusicNote } from '../../src/theory/notes/music_note';

export interface Traits {
  /** Number of strings that the voicing plays, including strings with optional notes. */
  strings: number;
  hasOpenStrings: boolean;
  /** Frets of the voicing's optional notes, relative to the lowest fret of its other notes. */
  optional: readonly number[];
  /** Number of optional notes that add a new tone to the voicing. */
  added: number;
  /** Degrees of the chord that the voicing omits, such as 5 for the fifth. */
  missing: readonly number[];
}

export function traitsOf(type: NamedChordType, frets: ChordFrets): Traits {
  const sounding = soundingFrets(frets);
  const lowest = Math.min(...sounding.filter(fret => fret >= 0));
  const optional = sounding.filter(fret => fret < 0).map(fret => -fret - lowest);
  const firm = firmFrets(frets);
  const missing = missingTones(type, firm);
  const isAdded = (fret: number | null, string: number) =>
    fret !== null && fret < 0 && missing.some(tone => sounds(tone, string, fret));
  return {
    strings: sounding.length,
    hasOpenStrings: frets.includes(0),
    optional,
    added: frets.filter(isAdded).length,
    missing: missing.map(degreeOf),
  };
}

export function soundingFrets(frets: ChordFrets): number[] {
  return frets.filter(fret => fret !== null);
}

/** Returns the voicing without its optional notes. */
export function firmFrets(frets: ChordFrets): ChordFrets {
  return frets.map(fret => (fret !== null && fret < 0 ? null : fret));
}

/** Returns the voicing with its optional notes turned into normal notes. */
export function wholeFrets(frets: ChordFrets): ChordFrets {
  return frets.map(fret => fret && Math.abs(fret));
}

export function missingTones(type: NamedChordType, frets: ChordFrets): ChordInterval[] {
  return [...type.intervals].filter(
    interval => !frets.some((fret, string) => sounds(interval, string, fret)),
  );
}

/** True if the string, pressed at the fret, plays this interval of a chord with the root A. */
export function sounds(interval: ChordInterval, string: number, fret: number | null): boolean {
  return fret !== null && (Math.abs(fret) - interval.note(MusicNote.a).fret(string)) % 12 === 0;
}

/**
 * Returns the degree of a chord tone: 1 for the root. The second or fourth of a sus chord is treated as a third, and
 * a sixth as a seventh.
 */
export function degreeOf(interval: ChordInterval): number {
  const number = Number(interval.symbol.replace(/\D/g, '') || 1);
  if (number === 2 || number === 4) return 3;
  return number === 6 ? 7 : number;
}
