/** One chord, arpeggio or scale in several places of the neck at once, each named by its place. */

import type { TextKey } from '../l10n/text_key';
import type { SubChordType } from '../theory/chords/chord_type';
import { type FretLists, shiftKey } from '../theory/neck/frets';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import { type Block, type Box, box } from './block';
import { keySlider } from './control_blocks';
import { chord, type DiagramBlock, diagram, row } from './diagram_blocks';
import { gap } from './text_blocks';

/** The letter of a position of the CAGED system. */
export type PositionLetter = 'E' | 'D' | 'C' | 'A' | 'G';

const positionNames: Record<PositionLetter, TextKey> = {
  E: 'enumEPosition',
  D: 'enumDPosition',
  C: 'enumCPosition',
  A: 'enumAPosition',
  G: 'enumGPosition',
};

type Shapes<Letter extends PositionLetter> = Readonly<Partial<Record<Letter, FretLists | undefined>>>;

/** Draws the shapes of these places, one letter each. Places without a shape are left out. */
const drawn = <Letter extends PositionLetter>(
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
  /** Chords have open and muted strings, what is played note by note has not. */
  isChord?: boolean;
  /** Three letters for the first row, two for the second. */
  order?: `${PositionLetter}${PositionLetter}${PositionLetter}${PositionLetter}${PositionLetter}`;
  /** What stands right below the diagrams. */
  below?: readonly Block[];
}

/** Shapes written in A, moved to a key. */
export function cagedPositions(
  shapes: Shapes<PositionLetter>,
  { intervals, key, isChord = false, order = 'EADGC', below = [] }: CagedPositions,
): Box {
  const diagrams = (letters: string) =>
    drawn(shapes, letters, (shape, letter) =>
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

/** A chord from each of the lowest strings, with a slider for the key. The shapes are written in A. */
export function stringPositions(
  shapes: Shapes<StringLetter>,
  { type, key, isArpeggio = false, length }: StringPositions,
): Box {
  const diagrams = (letters: string) =>
    drawn(shapes, letters, (shape, letter) =>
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
