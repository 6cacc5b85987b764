import { ChordInterval } from '../../theory/notes/chord_interval';
import type { RandomInteger } from '../../utils/random';
import { coin } from '../draw';

const { min2, maj2, min3, maj3, p4, dim5, aug4, p5, min6, maj6, min7, maj7 } = ChordInterval;

/** The eleven intervals within an octave. The tritone has two names, of which a question uses one. */
export const randomSpellings = (draw: RandomInteger): readonly ChordInterval[] => [
  min2,
  maj2,
  min3,
  maj3,
  p4,
  coin(draw) ? dim5 : aug4,
  p5,
  min6,
  maj6,
  min7,
  maj7,
];
