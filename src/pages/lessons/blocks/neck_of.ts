import type { DiagramBlock } from '../../../blocks/diagram_blocks';
import { MusicNote } from '../../../theory/notes/music_note';
import type { DiagramProps } from '../../../widgets/diagrams/diagram';

/** What a diagram draws, without what stands around it. */
export function neckOf(block: DiagramBlock): DiagramProps {
  const { kind, frets, legend, subtitle, widthFactor, unreachable, rootKey = MusicNote.a, ...look } = block;
  return { ...look, rootKey, notes: frets };
}
