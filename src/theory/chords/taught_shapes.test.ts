import { expect, test } from 'vitest';
import { modulo } from '../../utils/modulo';
import { openStrings } from '../neck/frets';
import { lessonShapes, taughtShapes } from './taught_shapes';

test('taught shapes sound the tones of their chord over the right bass', () => {
  const wrong = [...taughtShapes, ...lessonShapes].flatMap(({ subChordType, inversion, voicings }) => {
    const tones = [...subChordType.intervals].map(({ realIndex }) => realIndex);
    return voicings.filter(({ frets }) => {
      const heard = frets.flatMap((fret, string) =>
        fret === null ? [] : [modulo(Math.abs(fret) + (openStrings[string] ?? 0), 12)],
      );
      return heard[0] !== tones[inversion.index] || heard.some(tone => !tones.includes(tone));
    });
  });
  expect(wrong).toEqual([]);
});
