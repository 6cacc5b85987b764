/*
 * Checks the fretboard arithmetic behind the interval quizzes with fixed shapes and MIDI keys.
 * Shapes are written in guitar notation from the low E string to the high one, and `readShape`
 * converts them for comparison.
 */
import { expect, test } from 'vitest';
import { readShape } from '../../theory/neck/frets';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { comparedInterval } from './compared_interval';
import { intervalVoicings, randomShift } from './interval_voicing';
import { intervalDiagram, intervalMidiNotes } from './played_interval';

const { octave, min3, maj3, p5, maj7 } = ChordInterval;
const { a, d, e } = MusicNote;

// The stub for `draw` returns the number of strings to move. A shape on strings 0 and 1 has four
// free strings, so 4 is the largest possible draw. In the last case the lowest fret is 12, so both
// notes drop by an octave.
test.each([
  ['5 7 x x x x', 0, '5 7 x x x x'],
  ['5 7 x x x x', 3, 'x x x 2 5 x'],
  ['5 7 x x x x', 4, 'x x x x 10 12'],
  ['14 12 x x x x', 0, '2 0 x x x x'],
])('randomShift moves the shape %s up by %i strings, in the lowest octave', (shape, strings, moved) => {
  const [voicing] = intervalVoicings(p5, [shape]);
  expect(voicing && randomShift(voicing, () => strings)).toEqual(readShape(moved));
});

// The last case starts at 69, adds 3 for the minor third and subtracts two octaves: 69 + 3 - 24 =
// 48.
test.each([
  ['an octave', octave, { key: d, string: 1 }, [50, 62]],
  ['a third an octave wider', min3, { key: a, string: 0, octave: 1 }, [45, 60]],
  ['an octave below', octave, { key: e, string: 5, inverted: true }, [64, 52]],
  ['a third below, an octave wider', min3, { key: a, string: 5, octave: 1, inverted: true }, [69, 48]],
])('intervalMidiNotes returns the right MIDI keys for %s', (_, interval, place, keys) =>
  expect(intervalMidiNotes(interval, { octave: 0, inverted: false, ...place })).toEqual(keys),
);

test.each([
  ['a fifth', p5, { string: 0 }, '5 7 x x x x'],
  ['an octave', octave, { string: 0 }, '5 x 7 x x x'],
  ['a third below', maj3, { string: 5, inverted: true }, 'x x x 6 x 5'],
  ['a root without a string above', p5, { string: 5 }, 'x x x x x 5'],
])('intervalDiagram shows %s near the root', (_, interval, place, shape) =>
  expect(intervalDiagram(interval, { key: a, octave: 0, inverted: false, ...place }).frets).toEqual(
    readShape(shape),
  ),
);

// In the octave case, the notes on strings 0 and 1 that equal the root are pushed up twelve frets
// and fall out of range, which leaves fret 7 on string 2. In the last case, the nearby fifths on
// lower strings are dropped because `downwards` is false.
test.each([
  ['a third near a shown fifth', min3, '5 7 x x x x', false, '5,8 3 10 x x x'],
  ['a fifth near a shown octave', p5, '5 x 7 x x x', false, '5 7 2 9 x x'],
  ['an octave, but not the root itself', octave, '5 4 x x x x', false, '5 x 7 x x x'],
  ['a seventh near a shown second below the root', maj7, '7 x 7 x x x', true, '4 11 7 x x x'],
  ['nothing if the fifth is out of reach', p5, 'x x x x x 5,8', false, undefined],
])('comparedInterval finds %s', (_, interval, shown, rootOnTop, shape) =>
  expect(comparedInterval(interval, readShape(shown), { rootOnTop, downwards: rootOnTop })).toEqual(
    shape && readShape(shape),
  ),
);
