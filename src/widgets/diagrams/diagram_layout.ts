/** Computes the position of each line, dot and label in a diagram. */

import type { DiagramLook } from '../../blocks/diagram_blocks';
import { type FretLists, highestFretOf, lowestFretOf } from '../../theory/neck/frets';
import { type DiagramDot, type DiagramNotes, diagramDots } from './diagram_dots';
import {
  dotCentre,
  getDiagramOrigin,
  getDiagramSize,
  getInternalSize,
  getNbColumns,
  type Neck,
  type Orientation,
  type Point,
  type Size,
  toPage,
  toPageTransform,
  turnedSize,
} from './diagram_geometry';
import { type DiagramLines, diagramLines } from './diagram_lines';

interface DiagramFrets
  extends Pick<DiagramLook, 'fretNumbers' | 'startFret'>,
    Required<Pick<DiagramLook, 'length' | 'showOpenStrings' | 'startAtLowestFret' | 'defaultStartFret'>> {
  notes: FretLists;
}

export type DiagramSpec = DiagramFrets & DiagramNotes & Orientation;

interface DiagramLayout {
  /** Size of the diagram on the page. Vertical diagrams are taller than wide. */
  size: Size;
  /** SVG transform for the lines and dots of a vertical or left-handed diagram. */
  turn: string | undefined;
  lines: DiagramLines;
  dots: (DiagramDot & Point & { centre: Point })[];
  numbers: (Point & { text: string })[];
}

export function getStartFret(diagram: DiagramFrets): number {
  const start = diagram.startFret ?? derivedStartFret(diagram);
  return start === 1 && diagram.showOpenStrings ? 0 : start;
}

function derivedStartFret({ notes, length, startAtLowestFret, defaultStartFret }: DiagramFrets): number {
  const lowest = lowestFretOf(notes);
  if (lowest === Number.POSITIVE_INFINITY) return defaultStartFret;
  return startAtLowestFret ? lowest : Math.max(highestFretOf(notes) - length, 0);
}

export function shownNeck(diagram: DiagramFrets): Neck {
  const { length, showOpenStrings, fretNumbers } = diagram;
  return { length, showOpenStrings, fretNumbers, startFret: getStartFret(diagram) };
}

export function layoutDiagram(diagram: DiagramSpec): DiagramLayout {
  const neck = shownNeck(diagram);
  const size = getDiagramSize(neck);
  const place = (point: Point) => toPage(point, size, diagram);
  return {
    size: turnedSize(size, diagram),
    turn: toPageTransform(size, diagram),
    lines: diagramLines(diagram.notes, neck),
    dots: diagramDots(diagram).map(dot => {
      const centre = dotCentre(size, neck, dot.string, dot.fret);
      return { ...dot, centre, ...place(centre) };
    }),
    numbers: fretNumbers(size, neck, diagram).map(({ text, ...point }) => ({ text, ...place(point) })),
  };
}

function fretNumbers(size: Size, neck: Neck, { vertical }: Orientation): (Point & { text: string })[] {
  if (neck.fretNumbers === undefined) return [];
  const origin = getDiagramOrigin(size, neck);
  const columns = getNbColumns(neck);
  const column = getInternalSize(size, neck).width / columns;
  // The number 0 isn't shown at open strings, so the fret numbers start at 1.
  const first = neck.startFret === 0 ? 1 : neck.startFret;
  // Moves the fret numbers of vertical diagrams a little, so that numbers with two digits don't touch the dots.
  const away = vertical ? 3 : 0;
  return Array.from({ length: neck.fretNumbers ? columns : 1 }, (_, index) => ({
    text: `${first + index}`,
    x: origin.x + (index + 0.5) * column,
    y: origin.y + (size.height * 47) / 56 + away,
  }));
}
