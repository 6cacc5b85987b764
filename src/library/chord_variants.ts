import type { ChordVariant } from '../types/chord_variant';
import { readChordTable } from './chord_notation';
import { chordTable } from './chord_table';

/** The chords of the library in the order of its lists, all written in A. */
export const Chords: readonly ChordVariant[] = readChordTable(chordTable);
