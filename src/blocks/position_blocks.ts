/** Functions that create diagrams of a chord, arpeggio or scale in several positions on the fretboard. */

import type { TextKey } from '../l10n/text_key';
import type { SubChordType } from '../theory/chords/chord_type';
import { type FretLists, shiftKey } from '../theory/neck/frets';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import { type Block, type Box, box } from './block';
import { keySlider } from './control_blocks';
import { chord, type DiagramBlock, diagram, row } from './diagram_blocks';
import { gap } from './text_blocks';

/** Letter of a CAGED position. Each position has the name of an open chord with the same shape. */
export type PositionLetter = 'E' | 'D' | 'C' | 'A' | 'G';

const positionNames: Record<PositionLetter, TextKey> = {
  E: 'enumEPosition',
  D: 'enumDPosition',
  C: 'enumCPosition',
  A: 'enumAPosition',
  G: 'enumGPosition',
};

type Shapes<Letter extends PositionLetter> = Readonly<Partial<Record<Letter, FretLists | undefined>>>;

/** Returns a diagram for each CAGED position in `letters`: three diagrams for "EAD". Skips missing shapes. */
const diagramsOf = <Letter extends PositionLetter>(
  shapes: Shapes<Letter>,
  letters: string,
  draw: (shape: FretLists, letter: Letter) => DiagramBlock,
): DiagramBlock[] =>
  ([...letters] as Letter[]).flatMap(letter => {
    const shape = shapes[letter];
    return shape ? draw(shape, letter) : [];
  });

export interface CagedPositions {
  intervals: ReadonlySet<ChordInterval>;
  key: MusicNote;
  /** True for diagrams of chords, which also show open and muted strings. */
  isChord?: boolean;
  /** Order of the positions. The first three are in the first row, the others in the second row. */
  order?: `${PositionLetter}${PositionLetter}${PositionLetter}${PositionLetter}${PositionLetter}`;
  /** Blocks below the diagrams, such as a key slider. */
  below?: readonly Block[];
}

/** Diagrams of a chord or scale in the five CAGED positions. `shapes` are in the key of A. */
export function cagedPositions(
  shapes: Shapes<PositionLetter>,
  { intervals, key, isChord = false, order = 'EADGC', below = [] }: CagedPositions,
): Box {
  const diagrams = (letters: string) =>
    diagramsOf(shapes, letters, (shape, letter) =>
      diagram(shiftKey(shape, key), intervals, {
        rootKey: key,
        length: isChord ? 6 : 5,
        showOpenStrings: isChord,
        fretNumbers: false,
        legend: texts => texts[positionNames[letter]],
      }),
    );
  const line = (letters: string) => row(diagrams(letters), { expanded: false, padding: false });
  return box(
    { size: 'medium', padding: isChord ? 16 : 24 },
    line(order.slice(0, 3)),
    ...(isChord ? [] : [gap()]),
    line(order.slice(3)),
    ...below,
  );
}

type StringLetter = 'E' | 'A' | 'D' | 'G';

const stringNames: Record<StringLetter, TextKey> = {
  E: 'enumEString',
  A: 'enumAString',
  D: 'enumDString',
  G: 'enumGString',
};

interface StringPositions {
  type: SubChordType;
  key: MusicNote;
  isArpeggio?: boolean;
  length?: number;
}

/**
 * Diagrams of a chord or arpeggio, each starting on another string, and a slider for the key. `shapes` are in the key
 * of A.
 */
export function stringPositions(
  shapes: Shapes<StringLetter>,
  { type, key, isArpeggio = false, length }: StringPositions,
): Box {
  const diagrams = (letters: string) =>
    diagramsOf(shapes, letters, (shape, letter) =>
      chord(type, shiftKey(shape, key), {
        rootKey: key,
        fretNumbers: false,
        showOpenStrings: !isArpeggio,
        legend: texts => texts[stringNames[letter]],
        ...(length === undefined ? {} : { length }),
      }),
    );
  const all = diagrams('EADG');
  const rows = all.length === 3 ? [all] : [diagrams('EA'), diagrams('DG')].filter(({ length }) => length > 0);
  return box(
    { size: 'medium', padding: isArpeggio ? 24 : 16 },
    ...rows.flatMap((diagrams, index) => [
      ...(isArpeggio && index > 0 ? [gap()] : []),
      row(diagrams, { count: Math.max(diagrams.length, 2), padding: false }),
    ]),
    keySlider({ type }),
  );
}
