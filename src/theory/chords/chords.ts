import { readChordTable } from './chord_notation';
import { chordTable } from './chord_table';
import type { ChordVariant } from './chord_variant';

/** The chords of the library in the order of its lists, all written in A. */
export const Chords: readonly ChordVariant[] = readChordTable(chordTable);
