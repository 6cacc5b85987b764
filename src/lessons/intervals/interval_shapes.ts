/** Three diagrams of an interval, with a slider that moves their shapes to other strings. */

import { type Box, box, type Display, type Shared, sideBySide } from '../../blocks/block';
import { keySlider, stringSlider } from '../../blocks/control_blocks';
import { type DiagramBlock, diagram } from '../../blocks/diagram_blocks';
import { gap } from '../../blocks/text_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import {
  bString,
  type FretLists,
  lowestFretOf,
  moveUpStrings,
  readShape,
  shiftTo,
} from '../../theory/neck/frets';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';

/** Range of frets that the diagrams show at first. The range changes when the learner moves the shapes. */
export interface Frame {
  startFret: number;
  length: number;
}

/** Frets of three shapes in the key of A, such as "5 x 7 x x x". */
export type Shapes = readonly [string, string, string];

/**
 * Three diagrams of an interval, and a slider that moves them to other strings. While diagrams show note names, there
 * is also a slider for the key.
 */
export function intervalShapes(
  interval: ChordInterval,
  { startFret, length, shapes }: Frame & { shapes: Shapes },
  { key, string }: Shared,
  { hint, vertical }: Pick<Display, 'hint' | 'vertical'>,
): Box {
  const showNotes = hint === DiagramHint.notes;
  const lowestString = Math.min(...shapes.map(shape => readShape(shape).findIndex(frets => frets !== null)));
  const diagrams = shapes.map((shape): DiagramBlock => {
    const moved = moveUp({ startFret, frets: readShape(shape) }, string);
    const { startFret: first, frets } = moved ? moveToKey(moved, key, showNotes) : { startFret, frets: [] };
    return diagram(frets, new Set([ChordInterval.root, interval]), {
      rootKey: key,
      length,
      startFret: first,
      hint,
      unreachable: !moved,
      ...(showNotes ? { fretNumbers: true } : {}),
    });
  });
  return box(
    { size: 'medium', padding: 16, gap: 16 },
    box({ width: 0.7 }, stringSlider(string, lowestString)),
    vertical ? sideBySide(diagrams, { gap: 16 }) : box({ width: 0.6, gap: 8 }, ...diagrams),
    showNotes ? keySlider() : gap(8),
  );
}

interface VisibleShape {
  startFret: number;
  frets: FretLists;
}

/**
 * Moves a shape up by a number of strings. Also changes the first visible fret, so that the diagram still shows the
 * shape. Returns undefined if the fretboard has too few strings.
 */
export function moveUp({ startFret, frets }: VisibleShape, strings: number): VisibleShape | undefined {
  const moved = moveUpStrings(frets, strings);
  return moved && { startFret: startFret + 7 * strings + (strings >= bString ? 1 : 0), frets: moved };
}

/** Moves a shape and the visible frets from A to another key. */
function moveToKey({ startFret, frets }: VisibleShape, key: MusicNote, isNumbered: boolean): VisibleShape {
  const lowest = lowestFretOf(frets);
  // A diagram without fret numbers must look the same in all keys, so it never shows the nut.
  const shift = isNumbered ? shiftTo(key, lowest, lowest - startFret + 12) : shiftTo(key, startFret, 14);
  return {
    startFret: startFret + shift,
    frets: frets.map(string => string?.map(fret => fret + shift) ?? null),
  };
}
