/** What speaks against the sound of a voicing: tones left out, doubled or too close together. */
import { notesToMidi } from '../../src/audio/midi_note';
import type { NamedChordType } from '../../src/theory/chords/chord_type';
import type { VoicingFret } from '../../src/theory/chords/chord_voicing';
import type { ChordInterval } from '../../src/theory/notes/chord_interval';
import { degreeOf, missingTones, sounds } from './traits';

/** 0 for a clear and complete chord; infinite when it lacks a tone that makes it what it is. */
export function harshnessOf(type: NamedChordType, frets: readonly VoicingFret[]): number {
  const absent = missingTones(type, frets).reduce((sum, tone) => sum + absence(type, tone), 0);
  const doubled = [...type.intervals].reduce((sum, tone) => {
    const count = frets.filter((fret, string) => sounds(tone, string, fret)).length;
    return sum + Math.max(0, count - 1) * doubling(tone);
  }, 0);
  return absent + doubled + spacing(notesToMidi(frets));
}

function absence(type: NamedChordType, tone: ChordInterval): number {
  const degree = degreeOf(tone);
  const top = Math.max(...[...type.intervals].map(degreeOf));
  const isAltered = /[♭♯]/.test(tone.symbol) && degree > 3;
  if (degree === 5 && type.intervals.size > 3) return isAltered ? 7 : 0.4;
  if (degree === 9 && !isAltered && top > 9) return 0.6;
  if (degree === 11 && top > 11) return isAltered ? 4 : 0.2;
  if (degree === 3 && top > 9) return top === 11 ? 1.5 : 4;
  if (degree === 7 && top > 9) return 3.5;
  return degree === 13 ? 8 : Number.POSITIVE_INFINITY;
}

function doubling(tone: ChordInterval): number {
  if (tone.symbol === 'R') return 0;
  if (tone.symbol === '5') return 0.1;
  return { 3: 0.3, 5: 0.5 }[degreeOf(tone)] ?? 0.9;
}

/** Thirds and seconds are muddy among the bass strings; unisons, semitones and minor ninths grate everywhere. */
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
