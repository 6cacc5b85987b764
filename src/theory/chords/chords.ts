import { readChordTable } from './chord_notation';
import { chordTable } from './chord_table';
import type { ChordVariant } from './chord_variant';

/** Chord library, in the order of its list. All voicings are in the key of A. */
export const Chords: readonly ChordVariant[] = readChordTable(chordTable);
