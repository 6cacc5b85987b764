import { getDiagramSize } from '../../../../widgets/diagrams/diagram_geometry';
import { libraryRowConstraint } from '../../../../widgets/layout/constrained';
import type { LibraryLine } from './library_lines';

export const HEADING_HEIGHT = 56;
/** Largest height of a diagram, as a fraction of the page height. */
const MAX_DIAGRAM_HEIGHT = 0.7;

export interface ListLayout {
  /** Width of the scrolling element that contains the list, in pixels. */
  readonly width: number;
  readonly rowSize: number;
  /** Whether the strings of the diagrams are vertical. */
  readonly vertical: boolean;
  readonly legends: boolean;
  readonly height: number;
}

/** Estimates the height of a line in pixels. Used until a similar line has been measured. */
export function estimateLineHeight(line: LibraryLine, layout: ListLayout): number {
  if (line.kind === 'heading') return HEADING_HEIGHT;
  if (line.kind !== 'tiles') return 120;
  const { width, rowSize, vertical, legends, height } = layout;
  const rowWidth = Math.min(width - 24, libraryRowConstraint(rowSize)?.width ?? Number.POSITIVE_INFINITY);
  const isWide = line.tiles[0]?.wide;
  const diagram = getDiagramSize({ length: isWide ? 12 : 6, fretNumbers: false });
  const ratio = vertical ? diagram.width / diagram.height : diagram.height / diagram.width;
  const drawing = Math.min((rowWidth / (isWide ? 1 : rowSize)) * ratio, MAX_DIAGRAM_HEIGHT * height);
  const above = line.isFirst ? 32 + 46 : 24;
  return above + drawing + (legends && !isWide ? 28 : 0) + (line.isLast ? 32 : 0);
}
