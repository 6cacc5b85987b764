/** SVG path data for the lines of a horizontal fretboard. */

import type { FretLists } from '../../theory/neck/frets';
import {
  dotCentre,
  getDiagramOrigin,
  getDiagramSize,
  getInternalSize,
  getNbColumns,
  type Neck,
  type Size,
} from './diagram_geometry';

export interface DiagramLines {
  /** SVG path of the fretboard's border and the nut. */
  frame: string;
  /** SVG path of the strings, the frets, and the crosses on muted strings. */
  grid: string;
}

/** Cache of computed lines. Most diagrams on a page have the same lines and differ only in their dots. */
const drawn = new Map<string, DiagramLines>();

export function diagramLines(notes: FretLists, neck: Neck): DiagramLines {
  const { length, startFret, showOpenStrings, fretNumbers } = neck;
  const muted = showOpenStrings && notes.map(string => (string === null ? 'x' : ' ')).join('');
  const key = [length, startFret === 0, fretNumbers !== undefined, muted].join();
  let lines = drawn.get(key);
  if (!lines) {
    lines = drawLines(notes, getDiagramSize(neck), neck);
    drawn.set(key, lines);
  }
  return lines;
}

/** Returns SVG path data for a line through the given points, such as "M0 0L10 5". */
const line = (...points: [x: number, y: number][]) => `M${points.map(point => point.join(' ')).join('L')}`;

function drawLines(notes: FretLists, size: Size, neck: Neck): DiagramLines {
  const { x, y } = getDiagramOrigin(size, neck);
  const { width, height } = getInternalSize(size, neck);
  const columns = getNbColumns(neck);
  const right = x + width;
  const bottom = y + height;
  /** Half the thickness of the nut, or 0 if the diagram starts at a higher fret and has no nut. */
  const nut = neck.startFret === 0 ? height / 80 : 0;
  const left = x + nut;

  // Draws each side of the border as a separate line. A closed border would be filled with colour, like the nut.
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
