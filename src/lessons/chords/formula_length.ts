import type { SubChordType } from '../../theory/chords/chord_type';

/**
 * Returns the length of the formula row of a chord, in semitones. Short rows are extended, so that the boxes have
 * similar sizes for all chords in `types`.
 */
export const formulaLength = (type: SubChordType, types: readonly SubChordType[]): number =>
  Math.max(types.some(type => topOf(type) >= 12) ? 11 : 6, topOf(type));

/** Returns the number of semitones between the root and the highest note of a chord. */
const topOf = ({ intervals }: SubChordType) => [...intervals].at(-1)?.realIndexOctave ?? 0;
