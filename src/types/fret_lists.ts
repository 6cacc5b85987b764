/**
 * The frets played on each string, from the low E string to the high one. Fret 0 is the open string, an
 * empty list a string without notes, and null a string that is muted.
 */
export type FretLists = readonly (readonly number[] | null)[];
