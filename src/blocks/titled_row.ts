import { type Box, box } from './block';
import type { DiagramAndHand, DiagramRow } from './diagram_blocks';
import { gap, subtitle, type Text } from './text_blocks';

/** Subtitle with a row of diagrams directly below. */
export const titled = (title: Text, row: DiagramRow | DiagramAndHand): Box =>
  box({}, subtitle(title, { padded: false }), row, gap(row.padding ? 8 : 32));
