/** What the library counts about its voicings, so that easy and rich ones keep their balance. */

import type { NamedChordType } from '../../src/theory/chords/chord_type';
import type { ChordFrets } from '../../src/theory/neck/frets';
import type { ChordInterval } from '../../src/theory/notes/chord_interval';
import { MusicNote } from '../../src/theory/notes/music_note';

export interface Traits {
  /** How many strings sound, those that may be left out included. */
  strings: number;
  hasOpenStrings: boolean;
  /** The frets of the notes that may be left out, counted from the lowest of the others. */
  optional: readonly number[];
  /** How many of those don't double a tone. */
  added: number;
  /** The degrees that it leaves out. */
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

/** The notes that are always played. */
export function firmFrets(frets: ChordFrets): ChordFrets {
  return frets.map(fret => (fret !== null && fret < 0 ? null : fret));
}

/** The notes that are played where every note can be. */
export function wholeFrets(frets: ChordFrets): ChordFrets {
  return frets.map(fret => fret && Math.abs(fret));
}

export function missingTones(type: NamedChordType, frets: ChordFrets): ChordInterval[] {
  return [...type.intervals].filter(
    interval => !frets.some((fret, string) => sounds(interval, string, fret)),
  );
}

/** Whether the fret sounds the tone of a chord in A. */
export function sounds(interval: ChordInterval, string: number, fret: number | null): boolean {
  return fret !== null && (Math.abs(fret) - interval.note(MusicNote.a).fret(string)) % 12 === 0;
}

/** The number of a tone. A sus chord's second or fourth stands in for its third, a sixth for the seventh. */
export function degreeOf(interval: ChordInterval): number {
  const number = Number(interval.symbol.replace(/\D/g, '') || 1);
  if (number === 2 || number === 4) return 3;
  return number === 6 ? 7 : number;
}
