/**
 * The frets played on each string, from the low E string to the high one. Fret 0 is the open string, an
 * empty list a string without notes, and null a string that is muted.
 */
export type FretLists = readonly (readonly number[] | null)[];

/** The lowest fret played on any string; infinity when there is none. */
export function lowestFretOf(frets: FretLists): number {
  let lowest = Number.POSITIVE_INFINITY;
  for (const string of frets) for (const fret of string ?? []) if (fret < lowest) lowest = fret;
  return lowest;
}

/** The highest fret played on any string; minus infinity when there is none. */
export function highestFretOf(frets: FretLists): number {
  let highest = Number.NEGATIVE_INFINITY;
  for (const string of frets) for (const fret of string ?? []) if (fret > highest) highest = fret;
  return highest;
}
