/** Frets of the five CAGED shapes in the key of A. */
import { CAGEDChordVoicing } from '../../src/theory/chords/chord_voicing_type';

export interface CagedShape {
  /** Root notes of the shape, as [string, fret]. The first is the bass note of chords in root position. */
  roots: readonly (readonly [number, number])[];
  /** Frets that can be the lowest fret of a voicing in this shape. */
  lowest: readonly number[];
  /** First and last fret of the CAGED shape's area on the neck. */
  box: readonly [number, number];
}

const { cPosition, aPosition, gPosition, ePosition, dPosition } = CAGEDChordVoicing;

// biome-ignore format: a table reads best one row a line
export const cagedShapes = new Map<CAGEDChordVoicing, CagedShape>([
  [cPosition, { roots: [[1, 12], [4, 10]], lowest: [7, 8, 9, 10, 11], box: [8, 12] }],
  [aPosition, { roots: [[1, 0], [1, 12], [3, 2], [3, 14]], lowest: [0, 1, 2, 10, 11, 12, 13], box: [11, 15] }],
  [gPosition, { roots: [[0, 5], [3, 2], [5, 5]], lowest: [1, 2, 3, 4, 5], box: [1, 5] }],
  [ePosition, { roots: [[0, 5], [2, 7], [5, 5]], lowest: [2, 3, 4, 5, 6, 7], box: [5, 8] }],
  [dPosition, { roots: [[2, 7], [4, 10]], lowest: [5, 6, 7, 8], box: [6, 10] }],
]);
