/**
 * Shapes on the neck: how they are written, where they lie, and how they move to another key. Every list of
 * strings runs from the low E string to the high one, and shapes are written in A.
 */

/** The strings by number, the low E string first. */
export const strings: readonly number[] = [0, 1, 2, 3, 4, 5];

/** The open strings in semitones above the A string. */
export const openStrings: readonly number[] = [-5, 0, 5, 10, 14, 19];

/** One fret for each string, as chords are written: 0 is the open string, null a muted one. */
export type ChordFrets = readonly (number | null)[];

/** The frets played on each string. An empty list is a string without notes, null a muted one. */
export type FretLists = readonly (readonly number[] | null)[];

/** Reads a chord as guitarists write it: "x 0 2 2 2 0". */
export function readFrets(notation: string): ChordFrets {
  return readStrings(notation, readFret);
}

/** Reads a shape with any number of notes on a string: "5,8 5,7 5,7 x x x". */
export function readShape(notation: string): FretLists {
  return readStrings(notation, frets => frets.split(',').map(readFret));
}

function readStrings<Notes>(notation: string, read: (notes: string) => Notes): (Notes | null)[] {
  const strings = notation.split(' ');
  if (strings.length !== openStrings.length)
    throw new SyntaxError(`Not a shape for six strings: ${notation}`);
  return strings.map(notes => (notes === 'x' ? null : read(notes)));
}

function readFret(text: string): number {
  if (!/^-?\d+$/.test(text)) throw new SyntaxError(`Not a fret: ${text}`);
  return Number(text);
}

/** Writes a chord as guitarists do; nothing for a shape that is none, with several notes on a string. */
export function writeFrets(frets: FretLists): string | undefined {
  if (frets.length === 0 || frets.some(string => string && string.length !== 1)) return undefined;
  return to1D(frets)
    .map(fret => fret ?? 'x')
    .join(' ');
}

/** The shape of a chord that is written with one fret for each string. */
export function to2D(frets: ChordFrets): FretLists {
  return frets.map(fret => (fret === null ? null : [fret]));
}

/** One fret for each string, the first of its list. */
export function to1D(frets: FretLists): ChordFrets {
  return frets.map(string => string?.[0] ?? null);
}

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

/** It is tuned a semitone lower than the other strings would have it. */
export const bString = 4;

/**
 * The same shape on higher strings, if it has room there. Every string makes its notes an octave higher: that takes
 * seven frets, and one more where they cross to the B string or beyond.
 */
export function moveUpStrings(frets: FretLists, strings: number): FretLists | undefined {
  if (frets.some((string, index) => string && index + strings >= frets.length)) return undefined;
  return frets.map((_, index) => {
    const from = index - strings;
    const fretsUp = 7 * strings + (from < bString && index >= bString ? 1 : 0);
    return frets[from]?.map(fret => fret + fretsUp) ?? null;
  });
}

/** A note as far as shapes are concerned: its semitones above A. */
interface Key {
  readonly realIndex: number;
}

/** How far a shape moves from A to the key: up the neck, but starting below fret `max`. */
export function shiftTo({ realIndex }: Key, lowestFret: number, max = 12): number {
  let shift = realIndex;
  while (lowestFret + shift >= max) shift -= 12;
  return shift;
}

/** The shape in another key, starting below the twelfth fret. */
export function shiftKey(frets: FretLists, key: Key): FretLists {
  return shiftNotes(frets, key)[1];
}

/** The shape in another key, starting below fret `max`, and how far it moved. */
export function shiftNotes(
  frets: FretLists,
  key: Key,
  { max }: { max?: number } = {},
): [shift: number, frets: FretLists] {
  const lowest = lowestFretOf(frets);
  if (lowest === Number.POSITIVE_INFINITY) throw new RangeError('A shape without notes cannot be moved');
  const shift = shiftTo(key, lowest, max);
  return [shift, frets.map(string => string?.map(fret => fret + shift) ?? null)];
}
