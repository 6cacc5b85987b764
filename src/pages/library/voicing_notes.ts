import type { ChordVoicing } from '../../theory/chords/chord_voicing';
import type { FretLists } from '../../theory/neck/frets';

/** What a diagram shows of a voicing. Notes that may be left out are worth their finger in open position only. */
export function voicingNotes({ frets, lowestFret }: ChordVoicing): FretLists {
  return frets.map(fret => {
    if (fret === null) return null;
    if (fret >= 0) return [fret];
    return lowestFret === 0 ? [-fret] : null;
  });
}
