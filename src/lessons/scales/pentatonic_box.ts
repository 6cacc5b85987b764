/**
 * Diagrams of the pentatonic box, a shape that fits both pentatonic scales: the minor scale has its tonic at the
 * lowest fret of the box, the major scale at the highest fret.
 */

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

/** Diagram of a pentatonic box with note names. The legend names scale and key: "A minor pentatonic". */
export const boxInKey = (scale: PentatonicScale, rootKey: MusicNote): DiagramBlock =>
  pentatonicBox(scale, rootKey, {
    hint: DiagramHint.notes,
    legend: texts => scale.title(texts, rootKey),
  });
