/** Where every line, dot and label of a fretboard goes on the page. */

import type { FretLists } from '../../types/fret_lists';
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
  turnedSize,
} from './diagram_geometry';

export interface DiagramFrets {
  notes: FretLists;
  length: number;
  showOpenStrings: boolean;
  fretNumbers?: boolean | undefined;
  /** Whether the shape begins at the first column or ends at the last one, where no start fret is given. */
  startAtLowestFret: boolean;
  /** The start fret of a neck without notes. */
  defaultStartFret: number;
  startFret?: number | undefined;
}

export type DiagramSpec = DiagramFrets & DiagramNotes & Orientation;

export interface DiagramLayout {
  /** The size on the page, turned if the neck is. */
  size: Size;
  lineWidth: number;
  /** Path data: the edge of the grid and the nut. */
  frame: string;
  /** Path data: strings, frets and the crosses of muted strings. */
  grid: string;
  dots: (DiagramDot & Point)[];
  numbers: (Point & { text: string })[];
}

export function getStartFret(diagram: DiagramFrets): number {
  const start = diagram.startFret ?? derivedStartFret(diagram);
  return start === 1 && diagram.showOpenStrings ? 0 : start;
}

function derivedStartFret({ notes, length, startAtLowestFret, defaultStartFret }: DiagramFrets): number {
  const frets = notes.flatMap(string => string ?? []);
  if (frets.length === 0) return defaultStartFret;
  return startAtLowestFret ? Math.min(...frets) : Math.max(Math.max(...frets) - length, 0);
}

export function shownNeck(diagram: DiagramFrets): Neck {
  const { length, showOpenStrings, fretNumbers } = diagram;
  return { length, showOpenStrings, fretNumbers, startFret: getStartFret(diagram) };
}

export function layoutDiagram(diagram: DiagramSpec): DiagramLayout {
  const neck = shownNeck(diagram);
  const size = getDiagramSize(neck);
  const place = (point: Point) => {
    const { x, y } = toPage(point, size, diagram);
    return { x: round(x), y: round(y) };
  };
  const line: Line = (...points) => {
    const placed = points.map(([x, y]) => place({ x, y }));
    return `M${placed.map(({ x, y }) => `${x} ${y}`).join('L')}`;
  };
  return {
    size: turnedSize(size, diagram),
    lineWidth: size.height / 180,
    ...gridLines(diagram.notes, size, neck, line),
    dots: diagramDots(diagram).map(dot => ({
      ...dot,
      ...place(dotCentre(size, neck, dot.string, dot.fret)),
    })),
    numbers: fretNumbers(size, neck).map(({ text, ...point }) => ({ text, ...place(point) })),
  };
}

/** Path data for a line through these points. */
type Line = (...points: [x: number, y: number][]) => string;

function gridLines(notes: FretLists, size: Size, neck: Neck, line: Line): { frame: string; grid: string } {
  const { x, y } = getDiagramOrigin(size, neck);
  const { width, height } = getInternalSize(size, neck);
  const columns = getNbColumns(neck);
  const right = x + width;
  const bottom = y + height;
  /** The nut reaches as far on either side of the grid's edge. */
  const nut = neck.startFret === 0 ? height / 80 : 0;
  const left = x + nut;

  // Single lines enclose nothing, so that filling the path fills the nut alone.
  const frame = [
    line([left, y], [right, y]),
    line([right, y], [right, bottom]),
    line([right, bottom], [left, bottom]),
    line([left, bottom], [left, y]),
  ];
  if (nut > 0) frame.push(line([left, y], [left, bottom], [x - nut, bottom], [x - nut, y]), 'Z');

  const grid: string[] = [];
  for (let string = 1; string < 5; string++) {
    grid.push(line([left, y + (string * height) / 5], [right, y + (string * height) / 5]));
  }
  for (let fret = 1; fret < columns; fret++) {
    grid.push(line([x + (fret * width) / columns, y], [x + (fret * width) / columns, bottom]));
  }
  if (neck.showOpenStrings) {
    const arm = size.height / 24;
    for (const [string, frets] of notes.entries()) {
      if (frets !== null) continue;
      const { x, y } = dotCentre(size, neck, string, 0);
      grid.push(line([x - arm, y - arm], [x + arm, y + arm]), line([x + arm, y - arm], [x - arm, y + arm]));
    }
  }
  return { frame: frame.join(''), grid: grid.join('') };
}

function fretNumbers(size: Size, neck: Neck): (Point & { text: string })[] {
  if (neck.fretNumbers === undefined) return [];
  const origin = getDiagramOrigin(size, neck);
  const columns = getNbColumns(neck);
  const column = getInternalSize(size, neck).width / columns;
  // Behind the nut comes the first fret, not fret 0.
  const first = neck.startFret === 0 ? 1 : neck.startFret;
  return Array.from({ length: neck.fretNumbers ? columns : 1 }, (_, index) => ({
    text: `${first + index}`,
    x: origin.x + (index + 0.5) * column,
    y: origin.y + (size.height * 47) / 56,
  }));
}

function round(value: number): number {
  return Math.round(value * 100) / 100;
}
