/** How interval lessons show an interval: spelled, heard, and on the neck, where its two notes lie in several ways. */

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

export const spelled = (interval: ChordInterval): IntervalFormula =>
  intervalFormula(interval, { rootKey: a, hint, padding: 24 });

/** Against a drone the octave is the root again. */
export const heard = (interval: ChordInterval): IntervalDrone =>
  intervalDrone(interval === octave ? root : interval);

/** Counted down from the root, which then stands at the end. */
export const spelledBelow = (interval: ChordInterval): IntervalFormula => ({
  ...spelled(interval),
  inverted: true,
});

/** With the drone on top. */
export const heardBelow = (interval: ChordInterval): IntervalDrone => ({
  ...heard(interval),
  inverted: true,
});

export const onNeck = (interval: ChordInterval, shape: string, options: DiagramOptions = {}): DiagramBlock =>
  diagram(shape, new Set([root, interval]), { hint, ...options });

/** The same shape in one or two places, under the way from the root to the other note: "1 string up, 2 frets up". */
export function places(interval: ChordInterval, shape: string, ...further: string[]): Box {
  const shapes = [shape, ...further];
  const length = Math.max(...shapes.map(shape => neckLength(readShape(shape))));
  return titled(
    distance(readShape(shape)),
    row(
      shapes.map(shape => onNeck(interval, shape, { length })),
      { expanded: false },
    ),
  );
}

/** Three shapes that the learner moves from string to string, in A. */
export const movable = (interval: ChordInterval, frame: Frame, ...shapes: Shapes): Live =>
  live((shared, { vertical }) => [
    intervalShapes(interval, { ...frame, shapes }, { ...shared, key: a }, { hint, vertical }),
  ]);

/** A chord that has the interval, which stands out in it. */
export const chordWith = (
  interval: ChordInterval,
  type: SubChordType,
  shape: string,
  options: DiagramOptions = {},
): DiagramBlock => chord(type, shape, { ...showing(interval), ...options });

export const chordsWith = (
  interval: ChordInterval,
  ...chords: readonly (readonly [type: SubChordType, shape: string, options?: DiagramOptions])[]
): DiagramRow =>
  row(
    chords.map(chord => chordWith(interval, ...chord)),
    { expanded: chords.length > 2 },
  );

/** Scales that have the interval, which stands out in them. */
export const scalesWith = (
  interval: ChordInterval,
  scales: readonly SubScaleType[],
  options: DiagramOptions = {},
): DiagramRow =>
  row(
    scales.map(scale => position(scale, 'E', { ...showing(interval), ...options })),
    { expanded: scales.length > 2 },
  );

const showing = (interval: ChordInterval): DiagramOptions => ({
  hint,
  highlightedIntervals: new Set([interval]),
});
