import { readChordTable } from './chord_notation';
import { chordTable } from './chord_table';

/** The chords of the library in the order of its lists, all written in A. */
export const Chords = readChordTable(chordTable);
