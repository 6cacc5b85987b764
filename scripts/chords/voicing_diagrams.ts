/** Describes chord diagrams as text, to find voicings that look the same to learners. */
import type { ChordInversion } from '../../src/theory/chords/chord_inversion';
import type { SubChordType } from '../../src/theory/chords/chord_type';
import { ChordVoicing } from '../../src/theory/chords/chord_voicing';
import { type ChordFrets, to1D } from '../../src/theory/neck/frets';
import { MusicNote } from '../../src/theory/notes/music_note';
import { writeFrets } from './write_table';

/** Returns the frets that the diagram of a voicing shows in a key: "x 3 2 0 1 0". */
export function drawnFrets(frets: ChordFrets, key: MusicNote): string {
  return writeFrets(to1D(new ChordVoicing(...frets).translated(key).shownNotes));
}

/**
 * Returns the diagram of a voicing in each key as text, together with the name of the chord. Two voicings with the same
 * text look the same to learners.
 */
export function diagramsOf(type: SubChordType, inversion: ChordInversion, frets: ChordFrets): string[] {
  return MusicNote.chromatic.map(key => `${type} ${inversion} ${key} ${drawnFrets(frets, key)}`);
}
