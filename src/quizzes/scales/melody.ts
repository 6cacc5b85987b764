import { ChordInterval } from '../../theory/notes/chord_interval';
import type { RandomInteger } from '../../utils/random';
import { pick } from '../draw';
import type { QuizChordInterval } from '../question';

const { root } = ChordInterval;

interface MelodyRules {
  length: number;
  /** True if the melody can contain the same note twice in a row. */
  repeats: boolean;
  /** True if the melody can span three octaves. False if it stays within one octave. */
  wide: boolean;
}

export function buildMelody(
  intervals: readonly ChordInterval[],
  { length, repeats, wide }: MelodyRules,
  draw: RandomInteger,
): QuizChordInterval[] {
  const melody: QuizChordInterval[] = [];
  while (melody.length < length) {
    const last = melody.at(-1);
    const next = pick(repeats ? intervals : intervals.filter(interval => interval !== last?.interval), draw);
    const octave = wide && last ? octaveAfter(last, next, draw) : wide || next === root ? draw(2) : 0;
    melody.push({ interval: next, octave });
  }
  return melody;
}

/**
 * Chooses a random octave for the next note of a melody, near the last note. If the notes would be an octave or more
 * apart, the nearest octave is used instead, so that learners can sing the melody.
 */
function octaveAfter(last: QuizChordInterval, next: ChordInterval, draw: RandomInteger): number {
  const leap = (octave: number) => Math.abs(semitones({ interval: next, octave }) - semitones(last));
  const octave = withinRange(next, last.octave + draw(3) - 1);
  if (leap(octave) < 12) return octave;
  const octaves = [0, 1, 2].map(octave => withinRange(next, octave));
  return octaves.reduce((nearest, other) => (leap(other) < leap(nearest) ? other : nearest), octave);
}

/** Limits the octave of a note to the range that a guitar can play in every key. */
export const withinRange = (interval: ChordInterval, octave: number): number =>
  Math.min(Math.max(octave, 0), interval.isCompound ? 1 : 2);

const semitones = ({ interval, octave }: QuizChordInterval) => interval.realIndexOctave + 12 * octave;
