import {
  type ArpeggioPositionType,
  CAGEDArpeggioPosition,
  OneOctaveArpeggioPosition,
  TwoOctavesArpeggioPosition,
} from '../../theory/arpeggios/arpeggio_system_type';
import type { SubChordType } from '../../theory/chords/chord_type';
import type { FretLists } from '../../theory/neck/frets';
import { NotesGenerator } from '../../theory/neck/notes_generator';
import type { MusicNote } from '../../theory/notes/music_note';

/** Positions at which quizzes show and play arpeggios. */
export const positions = {
  oneOctave: OneOctaveArpeggioPosition.values,
  // Two octaves only fit if the arpeggio starts on one of the two lowest strings.
  twoOctaves: TwoOctavesArpeggioPosition.values.slice(0, 2),
  caged: CAGEDArpeggioPosition.values,
} satisfies Record<string, readonly ArpeggioPositionType[]>;

/**
 * Returns the frets of an arpeggio at a position, and the number of frets that its diagram needs. An arpeggio that
 * doesn't fit at the position starts on a lower string.
 */
export function arpeggioShape(
  type: SubChordType,
  key: MusicNote,
  position: ArpeggioPositionType,
): { frets: FretLists; length: number } {
  if (position instanceof CAGEDArpeggioPosition)
    return { frets: position.frets(type.intervals, key), length: 5 };
  const isWide = position instanceof TwoOctavesArpeggioPosition && !type.isExtended;
  const oneOctave = position instanceof OneOctaveArpeggioPosition && !type.isExtended;
  for (let string = position.index; string >= 0; string--) {
    const frets = NotesGenerator.generateOctavesArpeggio(string, type.intervals, key, oneOctave);
    if (frets) return { frets, length: isWide ? 7 : 5 };
  }
  throw new RangeError(`The arpeggio ${type.ext} in ${key} doesn't fit on the fretboard`);
}
