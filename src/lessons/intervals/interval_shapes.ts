/** An interval on the neck in three shapes, which a slider moves from string to string. */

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

/** The part of the neck that shows all shapes in A, before they are moved. */
export interface Frame {
  startFret: number;
  length: number;
}

/** Written in A: "5 x 7 x x x". */
export type Shapes = readonly [string, string, string];

/** The shapes of an interval in a key, moved up by so many strings. The key can be changed while notes are shown. */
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
    const { startFret: first, frets } = moved ? inKey(moved, key, showNotes) : { startFret, frets: [] };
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

interface Window {
  startFret: number;
  frets: FretLists;
}

/** The same shape on higher strings, and the frets that show it. */
export function moveUp({ startFret, frets }: Window, strings: number): Window | undefined {
  const moved = moveUpStrings(frets, strings);
  return moved && { startFret: startFret + 7 * strings + (strings >= bString ? 1 : 0), frets: moved };
}

/** Numbered frets are those that one would play. Without numbers the shape keeps its look, clear of the nut. */
function inKey({ startFret, frets }: Window, key: MusicNote, isNumbered: boolean): Window {
  const lowest = lowestFretOf(frets);
  const shift = isNumbered ? shiftTo(key, lowest, lowest - startFret + 12) : shiftTo(key, startFret, 14);
  return {
    startFret: startFret + shift,
    frets: frets.map(string => string?.map(fret => fret + shift) ?? null),
  };
}
