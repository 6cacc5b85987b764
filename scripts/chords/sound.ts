/** Rates how bad a voicing sounds. Missing tones, doubled tones and tones that are too close together sound bad. */
import {
  DominantChordType,
  MajorChordType,
  MinorChordType,
  type NamedChordType,
} from '../../src/theory/chords/chord_type';
import type { ChordFrets } from '../../src/theory/neck/frets';
import { notesToMidi } from '../../src/theory/neck/midi_keys';
import type { ChordInterval } from '../../src/theory/notes/chord_interval';
import { degreeOf, missingTones, sounds } from './traits';

const sixthLike = new Set<NamedChordType>([
  MajorChordType.maj13,
  MajorChordType.maj13Sharp11,
  MinorChordType.min13,
]);

/**
 * Returns how harsh a voicing sounds: 0 for a clear and complete chord, at least 25 if an essential tone is missing.
 */
export function harshnessOf(type: NamedChordType, frets: ChordFrets): number {
  const absent = missingTones(type, frets).reduce((sum, tone) => sum + absence(type, tone), 0);
  const doubled = [...type.intervals].reduce((sum, tone) => {
    const count = frets.filter((fret, string) => sounds(tone, string, fret)).length;
    return sum + Math.max(0, count - 1) * doubling(tone);
  }, 0);
  const pitches = notesToMidi(frets);
  const thin = pitches.length < 4 && type.intervals.size > 2 ? 4 : 0;
  return absent + doubled + thin + spacing(pitches);
}

function absence(type: NamedChordType, tone: ChordInterval): number {
  if (isEssentialTone(type, tone)) return 25;
  return { 3: 0.8, 5: 0.4, 7: 3, 9: 0.6, 11: 0.2 }[degreeOf(tone)] ?? 0;
}

/** True if a voicing without this tone would sound like another chord. */
export function isEssentialTone(type: NamedChordType, tone: ChordInterval): boolean {
  const degree = degreeOf(tone);
  // The third of an 11 chord can be omitted, because a major third sounds harsh next to an eleventh.
  if (degree === 3) return type !== DominantChordType.dom11;
  if (degree === 7) return !sixthLike.has(type);
  if (/[♭♯]/.test(tone.symbol)) return true;
  return degree === 5 ? type.intervals.size < 4 : degree === Math.max(...[...type.intervals].map(degreeOf));
}

function doubling(tone: ChordInterval): number {
  if (tone.symbol === 'R') return 0;
  if (tone.symbol === '5') return 0.1;
  return { 3: 0.3, 5: 0.5 }[degreeOf(tone)] ?? 0.9;
}

/**
 * Returns a penalty for intervals that sound bad: seconds and thirds between low notes, and unisons, semitones and
 * minor ninths between any notes.
 */
function spacing(pitches: readonly number[]): number {
  const sorted = pitches.toSorted((a, b) => a - b);
  return sorted.slice(1).reduce((sum, high, index) => {
    const low = sorted[index] as number;
    const gap = high - low;
    const grating = gap === 0 ? 1.5 : gap === 1 ? 0.8 : 0;
    const muddy = gap === 0 || gap > 4 ? 0 : gap < 3 && low < 50 ? 1.5 : low < 45 ? 0.5 : 0;
    const ninths = sorted.filter(other => high - other === 13).length;
    return sum + grating + muddy + 0.7 * ninths;
  }, 0);
}
