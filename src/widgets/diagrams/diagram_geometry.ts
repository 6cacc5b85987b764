/**
 * The measures of a fretboard. They hold for the neck lying across, the low E string at the bottom and the frets
 * counting rightwards. Turning it upright and mirroring it for the left hand come last, and touches go back the
 * same way, so that everything else only knows the neck lying across.
 */

export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** The part of the neck that is shown. */
export interface Neck {
  /** How many fret columns there is room for, the one of the open strings among them. */
  length: number;
  startFret: number;
  /** Whether open strings have a column even where the neck doesn't start at the nut. */
  showOpenStrings: boolean;
  /** Absent: none. False: the first column's alone. */
  fretNumbers?: boolean | undefined;
}

export interface Orientation {
  vertical: boolean;
  lefty: boolean;
}

const strings = 6;

/** The drawing is as large as makes a fret 40 long and the strings 30 apart. */
export function getDiagramSize({ length, fretNumbers }: Pick<Neck, 'length' | 'fretNumbers'>): Size {
  return { width: 40 * length, height: fretNumbers === undefined ? 180 : 210 };
}

function hasOpenColumn({ startFret, showOpenStrings }: Neck): boolean {
  return startFret === 0 || showOpenStrings;
}

/** The grid's corner at the first fret of the high E string. */
export function getDiagramOrigin(size: Size, neck: Neck): Point {
  return {
    x: hasOpenColumn(neck) ? size.width / neck.length : 0,
    y: size.height / (neck.fretNumbers === undefined ? 12 : 14),
  };
}

/** The size of the grid. */
export function getInternalSize(size: Size, neck: Neck): Size {
  return {
    width: hasOpenColumn(neck) ? (size.width * (neck.length - 1)) / neck.length : size.width,
    height: (size.height * 5) / (neck.fretNumbers === undefined ? 6 : 7),
  };
}

/** How many frets the grid has. */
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

/** The dot under a finger, the one on the lower string when two are in reach. */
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

/** The size on the page: an upright neck is as wide as a lying one is high. */
export function turnedSize({ width, height }: Size, { vertical }: Orientation): Size {
  return vertical ? { width: height, height: width } : { width, height };
}

/** Where a point of the lying neck comes to lie on the page. */
export function toPage({ x, y }: Point, size: Size, { vertical, lefty }: Orientation): Point {
  if (vertical) return { x: lefty ? y : size.height - y, y: x };
  return { x: lefty ? size.width - x : x, y };
}

/** The same as an SVG transform, for what may turn with the neck. Letters may not. */
export function toPageTransform(size: Size, { vertical, lefty }: Orientation): string | undefined {
  if (vertical) return lefty ? 'matrix(0 1 1 0 0 0)' : `matrix(0 1 -1 0 ${size.height} 0)`;
  return lefty ? `matrix(-1 0 0 1 ${size.width} 0)` : undefined;
}

/** The point of the lying neck that lies under a point of the page. */
export function fromPage({ x, y }: Point, size: Size, { vertical, lefty }: Orientation): Point {
  if (vertical) return { x: y, y: lefty ? x : size.height - x };
  return { x: lefty ? size.width - x : x, y };
}
