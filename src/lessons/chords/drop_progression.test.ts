/*
 * Runs dropProgression on three ready-made progressions and compares the frets, the common start
 * fret and the root names of the diagrams with literal values.
 */
import { expect, test } from 'vitest';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { MusicNote } from '../../theory/notes/music_note';
import { dropProgression, oneFour, oneFourSevenThree, sixTwoFiveOne } from './drop_progression';

const { a, d, dFlat } = MusicNote;
const { root, first, second, third } = ChordInversion;

test.each([
  [oneFour, [first, third], { drop: 3, key: a }, 7, '9 x 7 9 9 x, 9 x 7 7 7 x'],
  [
    sixTwoFiveOne,
    [second, root],
    { drop: 2, key: d, string: 'A' },
    5,
    'x 9 9 7 10 x, x 7 9 7 8 x, x 7 7 6 8 x, x 5 7 6 7 x',
  ],
  [
    oneFourSevenThree,
    [third, first],
    { drop: 2, key: dFlat },
    3,
    '8 8 6 6 x x, 6 8 4 6 x x, 6 6 4 5 x x, 4 6 3 5 x x',
  ],
] as const)(
  'all diagrams of a chord progression in drop voicings start at the same fret (example %#)',
  (degrees, inversions, place, start, shapes) => {
    const { diagrams } = dropProgression(degrees, inversions, place);
    expect(diagrams.map(({ frets }) => frets.map(string => string ?? 'x').join(' ')).join(', ')).toBe(shapes);
    expect(diagrams.map(({ startFret }) => startFret)).toEqual(diagrams.map(() => start));
  },
);

test('the chords of a progression in D♭ major are named with flats, not with sharps', () => {
  const { diagrams } = dropProgression(oneFourSevenThree, [third, first], { drop: 2, key: dFlat });
  expect(diagrams.map(({ rootKey }) => rootKey?.symbol)).toEqual(['D♭', 'G♭', 'C', 'F']);
});
