import type { SubChordType } from '../../theory/chords/chord_type';

/** How many semitones a formula spans when these types take turns in its place, so that its boxes change little in size. */
export const formulaLength = (type: SubChordType, types: readonly SubChordType[]): number =>
  Math.max(types.some(type => topOf(type) >= 12) ? 11 : 6, topOf(type));

/** How many semitones lie between the root and the highest tone. */
const topOf = ({ intervals }: SubChordType) => [...intervals].at(-1)?.realIndexOctave ?? 0;
