import {
  type FretLists,
  highestFretOf,
  lowestFretOf,
  moveUpStrings,
  readShape,
} from '../../theory/neck/frets';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import type { RandomInteger } from '../../utils/random';

/** Two notes on the neck, in A, that show an interval. */
export interface IntervalVoicing {
  interval: ChordInterval;
  frets: FretLists;
  /** Whether the root is the higher note. */
  rootOnTop: boolean;
}

/** Written as guitarists do: "5 7 x x x x", with two notes of a string as "5,9". */
export const intervalVoicings = (
  interval: ChordInterval,
  shapes: readonly string[],
  { rootOnTop = false }: { rootOnTop?: boolean } = {},
): IntervalVoicing[] => shapes.map(shape => ({ interval, frets: readShape(shape), rootOnTop }));

/** The shape on any strings that have room for it, as low on the neck as it can be. */
export function randomShift({ frets }: IntervalVoicing, draw: RandomInteger): FretLists {
  const freeStrings = frets.length - 1 - frets.findLastIndex(string => string !== null);
  const moved = moveUpStrings(frets, draw(freeStrings + 1)) ?? frets;
  return lowered(moved);
}

/** The same notes as many octaves lower as the neck allows. */
export function lowered(frets: FretLists): FretLists {
  const octaves = Math.floor(lowestFretOf(frets) / 12);
  return frets.map(string => string?.map(fret => fret - 12 * octaves) ?? null);
}

/** How much of the neck shows all notes, five frets at least. */
export const neckLength = (frets: FretLists) => Math.max(highestFretOf(frets) - lowestFretOf(frets) + 1, 5);
