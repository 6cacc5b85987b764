/**
 * Shapes: frets of chords, scales and arpeggios on the six strings. This module reads and writes shapes and moves
 * them to other keys. Lists of strings start with the low E string, and stored shapes are in the key of A.
 */

/** Numbers of the six strings, from 0 for the low E string to 5 for the high E string. */
export const strings: readonly number[] = [0, 1, 2, 3, 4, 5];

/** Pitches of the open strings, in semitones above the open A string. */
export const openStrings: readonly number[] = [-5, 0, 5, 10, 14, 19];

/** Frets of a chord, one for each string: 0 for an open string, null for a muted string. */
export type ChordFrets = readonly (number | null)[];

/**
 * Frets of a scale, arpeggio or chord, as a list for each string. The list is empty for a string without notes, and
 * null for a muted string.
 */
export type FretLists = readonly (readonly number[] | null)[];

/** Reads a chord with one fret for each string: "x 0 2 2 2 0". */
export function readFrets(notation: string): ChordFrets {
  return readStrings(notation, readFret);
}

/** Reads the frets of a scale, arpeggio or chord. A string can have several frets: "5,8 5,7 5,7 x x x". */
export function readShape(notation: string): FretLists {
  return readStrings(notation, frets => frets.split(',').map(readFret));
}

function readStrings<Notes>(notation: string, read: (notes: string) => Notes): (Notes | null)[] {
  const strings = notation.split(' ');
  if (strings.length !== openStrings.length)
    throw new SyntaxError(`Expected frets for six strings: ${notation}`);
  return strings.map(notes => (notes === 'x' ? null : read(notes)));
}

function readFret(text: string): number {
  if (!/^-?\d+$/.test(text)) throw new SyntaxError(`Not a fret number: ${text}`);
  return Number(text);
}

/**
 * Writes a chord as "x 0 2 2 2 0". Returns undefined for a scale or arpeggio, which has several notes on a string.
 */
export function writeFrets(frets: FretLists): string | undefined {
  if (frets.length === 0 || frets.some(string => string && string.length !== 1)) return undefined;
  return to1D(frets)
    .map(fret => fret ?? 'x')
    .join(' ');
}

/** Replaces the fret of each string with a list: [null, 3, 2] → [null, [3], [2]]. Muted strings are null. */
export function to2D(frets: ChordFrets): FretLists {
  return frets.map(fret => (fret === null ? null : [fret]));
}

/** Converts the list of frets on each string to a single fret: the first one in the list. */
export function to1D(frets: FretLists): ChordFrets {
  return frets.map(string => string?.[0] ?? null);
}

/** Returns the lowest fret of a shape, or Infinity if the shape has no notes. */
export function lowestFretOf(frets: FretLists): number {
  let lowest = Number.POSITIVE_INFINITY;
  for (const string of frets) for (const fret of string ?? []) if (fret < lowest) lowest = fret;
  return lowest;
}

/** Returns the highest fret of a shape, or -Infinity if the shape has no notes. */
export function highestFretOf(frets: FretLists): number {
  let highest = Number.NEGATIVE_INFINITY;
  for (const string of frets) for (const fret of string ?? []) if (fret > highest) highest = fret;
  return highest;
}

/**
 * Number of the B string, which is only four semitones above the G string. All other neighbouring strings are five
 * semitones apart.
 */
export const bString = 4;

/**
 * Moves a shape to higher strings without changing the names of its notes. Each string up raises the notes by an
 * octave. Returns undefined if the fretboard has too few strings.
 */
export function moveUpStrings(frets: FretLists, strings: number): FretLists | undefined {
  if (frets.some((string, index) => string && index + strings >= frets.length)) return undefined;
  return frets.map((_, index) => {
    const from = index - strings;
    // One string and 7 frets up is an octave (5 + 7 semitones). From the G string to the B string: 4 + 8 semitones.
    const fretsUp = 7 * strings + (from < bString && index >= bString ? 1 : 0);
    return frets[from]?.map(fret => fret + fretsUp) ?? null;
  });
}

/** Key that a shape is moved to. `realIndex` is the number of semitones above A. */
interface Key {
  readonly realIndex: number;
}

/**
 * Returns the number of frets by which a shape moves from the key of A to another key. If its lowest fret would reach
 * `max`, the shape moves towards the nut instead, and the number is negative.
 */
export function shiftTo({ realIndex }: Key, lowestFret: number, max = 12): number {
  let shift = realIndex;
  while (lowestFret + shift >= max) shift -= 12;
  return shift;
}

/** Moves a shape from the key of A to another key. The moved shape starts below the twelfth fret. */
export function shiftKey(frets: FretLists, key: Key): FretLists {
  return shiftNotes(frets, key)[1];
}

/**
 * Moves a shape from the key of A to another key. Returns the moved shape, which starts below fret `max`, and the
 * number of frets by which it was moved.
 */
export function shiftNotes(
  frets: FretLists,
  key: Key,
  { max }: { max?: number } = {},
): [shift: number, frets: FretLists] {
  const lowest = lowestFretOf(frets);
  if (lowest === Number.POSITIVE_INFINITY) throw new RangeError('Cannot move a shape without notes');
  const shift = shiftTo(key, lowest, max);
  return [shift, frets.map(string => string?.map(fret => fret + shift) ?? null)];
}
