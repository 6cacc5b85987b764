/** What tests ask of the content of lessons and quizzes. */

import type { DiagramBlock } from '../../blocks/diagram_blocks';
import type { Text } from '../../blocks/text_blocks';
import { allNotesToMidiBasic } from '../../theory/neck/midi_keys';
import { MusicNote } from '../../theory/notes/music_note';
import { modulo } from '../../utils/modulo';
import { dotCentre, getDiagramSize } from '../../widgets/diagrams/diagram_geometry';
import { shownNeck } from '../../widgets/diagrams/diagram_layout';

/** Every text that a value holds, wherever it lies in it. */
export function everyText(value: unknown): Text[] {
  if (typeof value === 'function') return [value as Text];
  if (typeof value !== 'object' || value === null) return [];
  if (Array.isArray(value)) return value.flatMap(everyText);
  return Object.getPrototypeOf(value) === Object.prototype ? Object.values(value).flatMap(everyText) : [];
}

/** The frets that lie beside the part of the neck that the diagram shows. */
export function strayFrets({ frets, length = 6, ...options }: DiagramBlock): number[] {
  const neck = shownNeck({
    showOpenStrings: false,
    startAtLowestFret: true,
    defaultStartFret: 1,
    ...options,
    notes: frets,
    length,
  });
  const size = getDiagramSize(neck);
  const isShown = (string: number, fret: number) => {
    const { x } = dotCentre(size, neck, string, fret);
    return x > 0 && x < size.width && (fret === 0 || fret >= neck.startFret);
  };
  return frets.flatMap((onString, string) => (onString ?? []).filter(fret => !isShown(string, fret)));
}

/** The notes that the chord beside them doesn't have, in semitones above its root. */
export function strayTones({ frets, intervals, rootKey = MusicNote.a }: DiagramBlock): number[] {
  const tones = new Set([...intervals].map(({ realIndex }) => realIndex));
  return allNotesToMidiBasic(frets)
    .map(key => modulo(key - keyOfA - rootKey.realIndex, 12))
    .filter(tone => !tones.has(tone));
}

const keyOfA = 45;
