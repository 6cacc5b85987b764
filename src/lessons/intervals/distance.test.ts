/*
 * Checks the English wording of the distance for shapes with the root A as the lower note and as
 * the higher note.
 */
import { expect, test } from 'vitest';
import { addLessonTexts, englishTexts } from '../../l10n/texts';
import { readShape } from '../../theory/neck/frets';
import { distance } from './distance';

const texts = await addLessonTexts(englishTexts);

test.each([
  ['5 x 7 x x x', '2 strings up, 2 frets up'],
  ['5 4 x x x x', '1 string up, 1 fret down'],
  ['5,9 x x x x x', 'Same string, 4 frets up'],
  ['x x x 2 x 2', '2 strings up, same fret'],
  ['10 x x x 10 x', '4 strings down, same fret'],
  ['4,5 x x x x x', 'Same string, 1 fret down'],
])('the distance between the two notes of the shape "%s" is described as "%s"', (shape, words) => {
  const text = distance(readShape(shape));
  // A text can be a plain string or a function of the loaded texts, so both forms are reduced to a
  // string.
  expect(typeof text === 'function' ? text(texts) : text).toBe(words);
});
