import { readChordTable } from './chord_notation';
import { chordTable } from './chord_table';
import type { ChordVariant } from './chord_variant';

/** Entries of the chord library, with voicings in the key of A. */
export const Chords: readonly ChordVariant[] = readChordTable(chordTable);
