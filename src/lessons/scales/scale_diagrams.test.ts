/*
 * Checks the fret numbers behind the scale diagrams without rendering them: frets along chosen
 * strings, equal notes of relative scales, and the shared fret range of neighbouring positions.
 */
import { expect, test } from 'vitest';
import type { Box } from '../../blocks/block';
import type { DiagramBlock } from '../../blocks/diagram_blocks';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import {
  BluesScale,
  DiatonicScale,
  MelodicMinorScale,
  PentatonicScale,
} from '../../theory/scales/scale_type';
import { neighbours } from './scale_positions';
import { alongStrings, wholeNeck } from './scale_strips';

const { major, minor } = DiatonicScale;
const { octave, p11, maj10, dim11 } = ChordInterval;
/**
 * Copies each string into a plain array for comparison and keeps null for strings that aren't
 * shown.
 */
const fretsOf = (strip: Box) => (strip.blocks[0] as DiagramBlock).frets.map(frets => frets && [...frets]);

// Frets follow the order of the intervals, not of the neck. On the A string the major scale starts
// 12, 14, 16, then drops an octave to 5 for the fourth.
test.each([
  [major, { E: octave, A: p11 }, [[5, 7, 9, 10, 12, 14, 16, 17], [12, 14, 16, 5, 7, 9, 11, 17], null, null]],
  [
    major,
    { G: octave, B: maj10 },
    [null, null, null, [2, 4, 6, 7, 9, 11, 13, 14], [10, 12, 2, 3, 5, 7, 9, 14]],
  ],
  // Tests a scale that contains ninths. The diagram shows them an octave lower, as seconds.
  [
    MelodicMinorScale.altered,
    { E: octave, B: dim11 },
    [[5, 6, 8, 9, 11, 13, 15, 17], null, null, null, [10, 11, 13, 2, 4, 6, 8, 14]],
  ],
])('alongStrings returns the frets of %s on the requested strings only', (scale, strings, expected) => {
  expect(fretsOf(alongStrings(scale, strings)).slice(0, expected.length)).toEqual(expected);
});

test('relative scales, such as A minor and C major, have the same notes on the whole fretboard', () => {
  const { minorPentatonic, majorPentatonic } = PentatonicScale;
  // Sorts numerically, as the two scales may list the same frets in a different order.
  const sorted = (strip: Box) => fretsOf(strip).map(frets => frets?.toSorted((a, b) => a - b));
  expect(sorted(wholeNeck(minorPentatonic, MusicNote.fSharp))).toEqual(sorted(wholeNeck(majorPentatonic)));
  expect(sorted(wholeNeck(major, MusicNote.c))).toEqual(sorted(wholeNeck(minor)));
});

test('the two diagrams that compare neighbouring scale positions show the same part of the fretboard', () => {
  const windows = (scale: Parameters<typeof neighbours>[0], ...letters: ['E' | 'C' | 'G', 'D' | 'A' | 'E']) =>
    neighbours(scale, ...letters).diagrams.map(({ rootKey, startFret, length }) => [
      rootKey?.symbol,
      startFret,
      length,
    ]);
  expect(windows(PentatonicScale.minorPentatonic, 'E', 'D')).toEqual([
    ['A', 5, 6],
    ['A', 5, 6],
  ]);
  // A pair that includes the A position is in E instead of A. Start 4 and length 8 cover frets 4
  // to 11.
  expect(windows(BluesScale.blues, 'C', 'A')).toEqual([
    ['E', 4, 8],
    ['E', 4, 8],
  ]);
  // The cycle wraps around here: E follows G, although it is first in the order of positions.
  expect(windows(major, 'G', 'E')).toEqual([
    ['A', 1, 7],
    ['A', 1, 7],
  ]);
});
