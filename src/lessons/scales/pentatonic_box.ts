/** The box that both pentatonic scales share: the minor one has its tonic at the lowest fret, the major one at the highest. */

import { type DiagramBlock, type DiagramOptions, diagram } from '../../blocks/diagram_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import type { MusicNote } from '../../theory/notes/music_note';
import { CAGEDScalePosition } from '../../theory/scales/scale_system_type';
import { PentatonicScale } from '../../theory/scales/scale_type';

const { ePosition, gPosition } = CAGEDScalePosition;

export function pentatonicBox(
  scale: PentatonicScale,
  rootKey: MusicNote,
  options: DiagramOptions = {},
): DiagramBlock {
  const position = scale === PentatonicScale.majorPentatonic ? gPosition : ePosition;
  const frets = position.frets(scale.intervals, rootKey);
  return diagram(frets, scale.intervals, { rootKey, fretNumbers: true, ...options });
}

/** The box with its notes, and the names of the scale and its tonic below. */
export const boxInKey = (scale: PentatonicScale, rootKey: MusicNote): DiagramBlock =>
  pentatonicBox(scale, rootKey, {
    hint: DiagramHint.notes,
    legend: texts => scale.title(texts, rootKey),
  });
