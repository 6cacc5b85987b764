import {
  type FretLists,
  highestFretOf,
  lowestFretOf,
  moveUpStrings,
  readShape,
} from '../../theory/neck/frets';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import type { RandomInteger } from '../../utils/random';

/** Interval that is shown as two notes on the fretboard. The root is A. */
export interface IntervalVoicing {
  interval: ChordInterval;
  frets: FretLists;
  /** True if the root is the higher of the interval's two notes. */
  rootOnTop: boolean;
}

/** Creates voicings from frets in guitar notation: "5 7 x x x x", or "5,9 x x x x x" for two notes on one string. */
export const intervalVoicings = (
  interval: ChordInterval,
  shapes: readonly string[],
  { rootOnTop = false }: { rootOnTop?: boolean } = {},
): IntervalVoicing[] => shapes.map(shape => ({ interval, frets: readShape(shape), rootOnTop }));

/** Moves the two notes of an interval to random strings, in the lowest possible octave. */
export function randomShift({ frets }: IntervalVoicing, draw: RandomInteger): FretLists {
  const freeStrings = frets.length - 1 - frets.findLastIndex(string => string !== null);
  const moved = moveUpStrings(frets, draw(freeStrings + 1)) ?? frets;
  return inLowestOctave(moved);
}

/** Moves notes down by as many octaves as possible. */
export function inLowestOctave(frets: FretLists): FretLists {
  const octaves = Math.floor(lowestFretOf(frets) / 12);
  return frets.map(string => string?.map(fret => fret - 12 * octaves) ?? null);
}

/** Returns the number of frets that a diagram needs to show all notes, at least 5. */
export const neckLength = (frets: FretLists) => Math.max(highestFretOf(frets) - lowestFretOf(frets) + 1, 5);
