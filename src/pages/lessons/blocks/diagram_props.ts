import type { DiagramBlock } from '../../../blocks/diagram_blocks';
import { MusicNote } from '../../../theory/notes/music_note';
import type { DiagramProps } from '../../../widgets/diagrams/diagram';

/** Converts the data of a diagram to the props of the `Diagram` component. */
export function diagramPropsOf(block: DiagramBlock): DiagramProps {
  const {
    kind,
    frets,
    legend,
    name,
    subtitle,
    widthFactor,
    unreachable,
    rootKey = MusicNote.a,
    ...look
  } = block;
  return { ...look, rootKey, notes: frets };
}
