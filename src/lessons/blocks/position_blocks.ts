/** One chord, arpeggio or scale in several places of the neck at once, each named by its place. */

import type { TextKey } from '../../l10n/text_key';
import { type FretLists, shiftKey } from '../../theory/neck/frets';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';
import { type Box, box } from './block';
import { diagram, type LessonDiagram, row } from './diagram_blocks';

/** The letter of a position of the CAGED system. */
export type PositionLetter = 'E' | 'D' | 'C' | 'A' | 'G';

const names: Record<PositionLetter, TextKey> = {
  E: 'enumEPosition',
  D: 'enumDPosition',
  C: 'enumCPosition',
  A: 'enumAPosition',
  G: 'enumGPosition',
};

export interface CagedPositions {
  intervals: ReadonlySet<ChordInterval>;
  key: MusicNote;
  /** Chords have open and muted strings, what is played note by note has not. */
  isChord?: boolean;
  /** Three letters for the first row, two for the second. */
  order?: `${PositionLetter}${PositionLetter}${PositionLetter}${PositionLetter}${PositionLetter}`;
}

/** Shapes written in A, moved to a key. Places without a shape are left out. */
export function cagedPositions(
  shapes: Readonly<Partial<Record<PositionLetter, FretLists | undefined>>>,
  { intervals, key, isChord = false, order = 'EADGC' }: CagedPositions,
): Box {
  const diagrams = (letters: string) =>
    [...letters].flatMap((letter): LessonDiagram[] => {
      const shape = shapes[letter as PositionLetter];
      if (!shape) return [];
      return [
        diagram(shiftKey(shape, key), intervals, {
          rootKey: key,
          length: isChord ? 6 : 5,
          showOpenStrings: isChord,
          fretNumbers: false,
          legend: texts => texts[names[letter as PositionLetter]],
        }),
      ];
    });
  const line = (letters: string) => row(diagrams(letters), { expanded: false, padding: false });
  return box(
    { size: 'medium', padding: isChord ? 16 : 24, gap: isChord ? 0 : 24 },
    line(order.slice(0, 3)),
    line(order.slice(3)),
  );
}
