/** Formulas, sounds and diagrams that explain an interval. */

import { type Box, type Live, live } from '../../blocks/block';
import {
  chord,
  type DiagramBlock,
  type DiagramOptions,
  type DiagramRow,
  diagram,
  row,
} from '../../blocks/diagram_blocks';
import { type IntervalFormula, intervalFormula } from '../../blocks/formula_blocks';
import { type IntervalDrone, intervalDrone } from '../../blocks/sound_blocks';
import { titled } from '../../blocks/titled_row';
import { neckLength } from '../../quizzes/intervals/interval_voicing';
import type { SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { readShape } from '../../theory/neck/frets';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import type { SubScaleType } from '../../theory/scales/scale_type';
import { position } from '../scales/scale_positions';
import { distance } from './distance';
import { type Frame, intervalShapes, type Shapes } from './interval_shapes';

const { a } = MusicNote;
const { root, octave } = ChordInterval;
const { intervals: hint } = DiagramHint;

export const formula = (interval: ChordInterval): IntervalFormula =>
  intervalFormula(interval, { rootKey: a, hint, padding: 24 });

/** Button that plays an interval over a drone (a long bass note). */
export const drone = (interval: ChordInterval): IntervalDrone =>
  // Plays the root instead of its octave, because each tap adds a random number of octaves.
  intervalDrone(interval === octave ? root : interval);

/** Formula of an interval below the root: a row with a box for each semitone. The root is in the last box. */
export const invertedFormula = (interval: ChordInterval): IntervalFormula => ({
  ...formula(interval),
  inverted: true,
});

/** Button that plays a long note (drone), and then the note that is an interval lower. */
export const invertedDrone = (interval: ChordInterval): IntervalDrone => ({
  ...drone(interval),
  inverted: true,
});

export const intervalDiagram = (
  interval: ChordInterval,
  shape: string,
  options: DiagramOptions = {},
): DiagramBlock => diagram(shape, new Set([root, interval]), { hint, ...options });

/**
 * Diagrams of an interval on different strings. The title is the distance between the notes: "1 string up, 2 frets up".
 */
export function titledShapes(interval: ChordInterval, shape: string, ...further: string[]): Box {
  const shapes = [shape, ...further];
  const length = Math.max(...shapes.map(shape => neckLength(readShape(shape))));
  return titled(
    distance(readShape(shape)),
    row(
      shapes.map(shape => intervalDiagram(interval, shape, { length })),
      { expanded: false },
    ),
  );
}

/** Three diagrams of an interval in the key of A, with a slider that moves them to other strings. */
export const movableShapes = (interval: ChordInterval, frame: Frame, ...shapes: Shapes): Live =>
  live((shared, { vertical }) => [
    intervalShapes(interval, { ...frame, shapes }, { ...shared, key: a }, { hint, vertical }),
  ]);

/** Diagram of a chord that highlights one interval. */
export const chordWith = (
  interval: ChordInterval,
  type: SubChordType,
  shape: string,
  options: DiagramOptions = {},
): DiagramBlock => chord(type, shape, { ...highlight(interval), ...options });

export const chordsWith = (
  interval: ChordInterval,
  ...chords: readonly (readonly [type: SubChordType, shape: string, options?: DiagramOptions])[]
): DiagramRow =>
  row(
    chords.map(chord => chordWith(interval, ...chord)),
    { expanded: chords.length > 2 },
  );

/** Diagrams of scales that highlight one interval. */
export const scalesWith = (
  interval: ChordInterval,
  scales: readonly SubScaleType[],
  options: DiagramOptions = {},
): DiagramRow =>
  row(
    scales.map(scale => position(scale, 'E', { ...highlight(interval), ...options })),
    { expanded: scales.length > 2 },
  );

const highlight = (interval: ChordInterval): DiagramOptions => ({
  hint,
  highlightedIntervals: new Set([interval]),
});
