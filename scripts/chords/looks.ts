/** What a learner sees of a voicing that is written in A. */
import type { ChordInversion } from '../../src/theory/chords/chord_inversion';
import type { SubChordType } from '../../src/theory/chords/chord_type';
import { ChordVoicing } from '../../src/theory/chords/chord_voicing';
import { type ChordFrets, to1D } from '../../src/theory/neck/frets';
import { MusicNote } from '../../src/theory/notes/music_note';
import { writeFrets } from './write_table';

/** The frets of its diagram in a key: "x 3 2 0 1 0". */
export function drawnFrets(frets: ChordFrets, key: MusicNote): string {
  return writeFrets(to1D(new ChordVoicing(...frets).translated(key).shownNotes));
}

/** Its diagram in each key, with the chord that it stands for. */
export function looksOf(type: SubChordType, inversion: ChordInversion, frets: ChordFrets): string[] {
  return MusicNote.chromatic.map(key => `${type} ${inversion} ${key} ${drawnFrets(frets, key)}`);
}
