import { type Box, box } from './block';
import type { LessonDiagramAndSvg, LessonDiagramRow } from './diagram_blocks';
import { gap, subtitle, type Text } from './text_blocks';

/** Diagrams close under their title. */
export const titled = (title: Text, row: LessonDiagramRow | LessonDiagramAndSvg): Box =>
  box({}, subtitle(title, { padded: false }), row, gap(row.padding ? 8 : 32));
