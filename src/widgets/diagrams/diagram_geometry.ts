/**
 * Positions and sizes on a fretboard diagram. All computations use a horizontal neck with the low E string at the
 * bottom and the nut on the left. `toPage` converts them for vertical and left-handed diagrams.
 */

export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** Visible part of the fretboard. */
export interface Neck {
  /** Number of fret columns, including the column for open strings. */
  length: number;
  startFret: number;
  /** True if the diagram always has a column for open strings, even if it starts at a higher fret. */
  showOpenStrings: boolean;
  /** Fret numbers beside the diagram. True: for every fret. False: only for the first fret. Undefined: none. */
  fretNumbers?: boolean | undefined;
}

export interface Orientation {
  vertical: boolean;
  lefty: boolean;
}

const strings = 6;

/** Returns the size of a horizontal diagram. Each fret is 40 units long, and the strings are 30 units apart. */
export function getDiagramSize({ length, fretNumbers }: Pick<Neck, 'length' | 'fretNumbers'>): Size {
  return { width: 40 * length, height: fretNumbers === undefined ? 180 : 210 };
}

function hasOpenColumn({ startFret, showOpenStrings }: Neck): boolean {
  return startFret === 0 || showOpenStrings;
}

/** Returns the top left corner of a diagram's grid, where the high E string meets the first fret. */
export function getDiagramOrigin(size: Size, neck: Neck): Point {
  return {
    x: hasOpenColumn(neck) ? size.width / neck.length : 0,
    y: size.height / (neck.fretNumbers === undefined ? 12 : 14),
  };
}

/** Returns the size of a diagram's grid, without the open strings and the fret numbers. */
export function getInternalSize(size: Size, neck: Neck): Size {
  return {
    width: hasOpenColumn(neck) ? (size.width * (neck.length - 1)) / neck.length : size.width,
    height: (size.height * 5) / (neck.fretNumbers === undefined ? 6 : 7),
  };
}

/** Returns the number of frets in a diagram's grid. */
export function getNbColumns(neck: Neck): number {
  return hasOpenColumn(neck) ? neck.length - 1 : neck.length;
}

export function dotCentre(size: Size, neck: Neck, string: number, fret: number): Point {
  const origin = getDiagramOrigin(size, neck);
  const grid = getInternalSize(size, neck);
  const column = fret === 0 ? 0 : fret - neck.startFret + (neck.startFret > 0 ? 1 : 0);
  return {
    x: origin.x - (0.5 * size.width) / neck.length + (column * grid.width) / getNbColumns(neck),
    y: origin.y + ((strings - 1 - string) * grid.height) / (strings - 1),
  };
}

/** Returns the dot under a finger. If two dots are close enough, returns the dot on the lower string. */
export function dotAt(
  point: Point,
  size: Size,
  neck: Neck,
  notes: readonly (readonly number[] | null)[],
): { string: number; fret: number } | undefined {
  const reach = getInternalSize(size, neck).height / 10;
  for (const [string, frets] of notes.entries()) {
    for (const fret of frets ?? []) {
      const centre = dotCentre(size, neck, string, fret);
      if (Math.abs(point.x - centre.x) < reach && Math.abs(point.y - centre.y) < reach)
        return { string, fret };
    }
  }
  return undefined;
}

/** Returns the size of a diagram on the page. Vertical diagrams swap width and height. */
export function turnedSize({ width, height }: Size, { vertical }: Orientation): Size {
  return vertical ? { width: height, height: width } : { width, height };
}

/** Converts a point of a horizontal diagram to the same point of a vertical or left-handed diagram. */
export function toPage({ x, y }: Point, size: Size, { vertical, lefty }: Orientation): Point {
  if (vertical) return { x: lefty ? y : size.height - y, y: x };
  return { x: lefty ? size.width - x : x, y };
}

/** Returns an SVG transform that makes a horizontal diagram vertical or left-handed. */
export function toPageTransform(size: Size, { vertical, lefty }: Orientation): string | undefined {
  if (vertical) return lefty ? 'matrix(0 1 1 0 0 0)' : `matrix(0 1 -1 0 ${size.height} 0)`;
  return lefty ? `matrix(-1 0 0 1 ${size.width} 0)` : undefined;
}

/** Converts a point of a vertical or left-handed diagram to the same point of a horizontal diagram. */
export function fromPage({ x, y }: Point, size: Size, { vertical, lefty }: Orientation): Point {
  if (vertical) return { x: y, y: lefty ? x : size.height - x };
  return { x: lefty ? size.width - x : x, y };
}
