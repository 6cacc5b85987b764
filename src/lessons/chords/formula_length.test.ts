/*
 * Checks formulaLength for chords within one octave and beyond it.
 */
import { expect, test } from 'vitest';
import { DominantChordType, MajorChordType, MiscChordType } from '../../theory/chords/chord_type';
import { formulaLength } from './formula_length';

const { maj6, maj7, maj9 } = MajorChordType;
const { dom7, dom7Sus4, dom9Sus4 } = DominantChordType;
const { sus2, sus4 } = MiscChordType;

// dom7Sus4 spans 10 semitones by itself, but dom9Sus4 on the same page reaches 14, which raises
// the minimum from 6 to 11.
test.each([
  [sus2, [sus2, sus4], 7],
  [maj6, [maj6], 9],
  [dom7, [maj7, dom7], 10],
  [dom7Sus4, [dom7Sus4, dom9Sus4], 11],
  [maj9, [maj9], 14],
])('the formula of %s, on a page with the chords %s, is %i semitones long', (type, types, length) => {
  expect(formulaLength(type, types)).toBe(length);
});
