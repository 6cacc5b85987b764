/*
 * Covers moving shapes to other keys, reading them from text and writing them back.
 */
import { expect, test } from 'vitest';
import { MusicNote } from '../notes/music_note';
import { readFrets, readShape, shiftKey, writeFrets } from './frets';

const { a, bFlat, c, g, gSharp } = MusicNote;

// In the first row, C is 3 semitones above A and the lowest fret is 9. As 9 + 3 reaches 12, the
// shift becomes 3 - 12 = -9.
test.each([
  ['down an octave instead of above the twelfth fret', 'x 12 10 9 10 x', c, 'x 3 1 0 1 x'],
  ['down to open strings', '5 3 2 2 5 5', g, '3 1 0 0 3 3'],
  ['by zero frets if the key is A', '5,8 5,7 x x x x', a, '5,8 5,7 x x x x'],
  ['down from the eleventh fret', '11 x x x x x', bFlat, '0 x x x x x'],
])('shiftKey moves a shape %s', (_, frets, key, moved) => {
  expect(shiftKey(readShape(frets), key)).toEqual(readShape(moved));
});

test('shiftNotes moves a shape down instead of up if the shape would otherwise be too high on the neck', () => {
  const shape = [[11, 14], [], null];
  expect(MusicNote.shiftNotes(shape, gSharp, { max: 999 })).toEqual([11, [[22, 25], [], null]]);
  expect(MusicNote.shiftNotes(shape, gSharp)).toEqual([-1, [[10, 13], [], null]]);
});

test('moving a shape without notes throws an error', () => {
  // Without this error, the lowest fret would be Infinity, and the loop in `shiftTo` would never
  // end.
  expect(() => shiftKey([null, []], c)).toThrow(RangeError);
});

// The trailing space yields six parts, so the count is right, but the empty last part is not a
// number.
test.each(['x 0 2 2 2', 'x 0 2 2 2 o', 'x 0 2 2 2 ', ''])(
  'reading %j as a chord throws a syntax error',
  notation => {
    expect(() => readFrets(notation)).toThrow(SyntaxError);
    expect(() => readShape(notation)).toThrow(SyntaxError);
  },
);

test('writeFrets writes a chord as "x 3 2 0 1 0", and returns undefined for a scale', () => {
  expect(writeFrets(readShape('x 3 2 0 1 0'))).toBe('x 3 2 0 1 0');
  expect(writeFrets(readShape('5,8 5,7 x x x x'))).toBeUndefined();
});
