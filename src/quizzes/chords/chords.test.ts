/*
 * Checks how `nearestVoicing` weighs frets against strings, and when "Other" is the right answer
 * to a formula question.
 */
import { expect, test } from 'vitest';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { MajorChordType, MinorChordType, MiscChordType } from '../../theory/chords/chord_type';
import { TypedChordVoicing } from '../../theory/chords/chord_voicing';
import { readFrets } from '../../theory/neck/frets';
import { QuizDifficulty } from '../quiz_difficulty';
import { chordFormulaChoices } from './chord_formula_choices';
import { nearestVoicing } from './nearest_voicing';

const { maj } = MajorChordType;
const { min } = MinorChordType;

/**
 * Marks every voicing as root position, whatever its notes. This doesn't matter here, as the tests
 * ask for no inversion.
 */
const voicing = (type: typeof maj | typeof min, frets: string) =>
  new TypedChordVoicing(type, ChordInversion.root, ...readFrets(frets));

// The third target starts on the second string, with 9 as its lowest fret. "x 0 2 2 1 0" is 9
// frets away, but "x x 7 9 10 8" counts 2 + 12 = 14 because its bass is one string off. Without
// `sameBass`, the latter wins with 2.
test.each([
  { target: 'x 0 2 2 2 0', sameBass: true, nearest: 'x 0 2 2 1 0' },
  { target: 'x x 7 9 10 9', sameBass: true, nearest: 'x x 7 9 10 8' },
  { target: 'x 12 11 9 10 9', sameBass: true, nearest: 'x 0 2 2 1 0' },
  { target: 'x 12 11 9 10 9', sameBass: false, nearest: 'x x 7 9 10 8' },
])(
  'nearestVoicing compares the major chord $target with the minor chord $nearest',
  ({ target, sameBass, nearest }) => {
    // The last two voicings are both 2 frets from the last target. The earlier one wins a tie, so
    // their order matters.
    const minors = ['5 7 7 5 5 5', 'x 0 2 2 1 0', 'x x 7 9 10 8', '9 7 7 9 x x'].map(frets =>
      voicing(min, frets),
    );
    const found = nearestVoicing(minors, voicing(maj, target), { type: min, sameBass });
    expect(found.frets).toEqual(readFrets(nearest));
  },
);

test('in questions about chord formulas, "Other" is right if no other answer names the chord', () => {
  const make = chordFormulaChoices([maj, min, MiscChordType.sus2], [maj, min]);
  for (let seed = 0; seed < 50; seed++) {
    // `randomHash` is the index of the answer in the shown types, so 2 means sus2, which isn't
    // offered.
    const { randomHash, choices } = make(seed, QuizDifficulty.normal);
    // A normal question has room for four answers but only two types are offered, so "Other"
    // always follows them. It is the only answer without an example.
    expect(choices.map(({ example }) => example !== undefined)).toEqual([true, true, false]);
    expect(choices.at(-1)?.correct).toBe(randomHash === 2);
  }
});
