import type { SubChordType } from '../../theory/chords/chord_type';

/**
 * Returns the length of a chord's formula in semitones. The formula is a row with a box for each semitone. Short
 * formulas get additional boxes, so that the formulas of all `types` have a similar length.
 */
export const formulaLength = (type: SubChordType, types: readonly SubChordType[]): number =>
  Math.max(types.some(type => topOf(type) >= 12) ? 11 : 6, topOf(type));

/** Returns the number of semitones between the root and the highest note of a chord. */
const topOf = ({ intervals }: SubChordType) => [...intervals].at(-1)?.realIndexOctave ?? 0;
