/** What a learner sees of a voicing that is written in A. */
import { voicingNotes } from '../../src/pages/library/voicing_notes';
import type { ChordInversion } from '../../src/theory/chords/chord_inversion';
import type { SubChordType } from '../../src/theory/chords/chord_type';
import { ChordVoicing, type VoicingFret, type VoicingFrets } from '../../src/theory/chords/chord_voicing';
import { MusicNote } from '../../src/theory/notes/music_note';

/** The frets of its diagram in a key: "x 3 2 0 1 0". */
export function drawnFrets(frets: readonly VoicingFret[], key: MusicNote): string {
  const voicing = new ChordVoicing(...(frets as VoicingFrets));
  return voicingNotes(voicing.translated(key))
    .map(notes => notes?.[0] ?? 'x')
    .join(' ');
}

/** Its diagram in each key, with the chord that it stands for. */
export function looksOf(
  type: SubChordType,
  inversion: ChordInversion,
  frets: readonly VoicingFret[],
): string[] {
  return MusicNote.chromatic.map(key => `${type} ${inversion} ${key} ${drawnFrets(frets, key)}`);
}
