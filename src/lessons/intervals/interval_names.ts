/** Names of intervals and of their lengths in questions. */

import type { Text } from '../../blocks/text_blocks';
import { coin } from '../../quizzes/draw';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { RandomInteger } from '../../utils/random';

const { min2, maj2, min3, maj3, p4, dim5, aug4, p5, min6, maj6, min7, maj7 } = ChordInterval;

/** Returns the eleven intervals smaller than an octave. The tritone is randomly called ♭5 or ♯4. */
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

/** Returns a function that names all intervals of a question in the same way: as "minor third" or as "♭3". */
export const randomNaming = (draw: RandomInteger): ((interval: ChordInterval) => Text) => {
  const inSymbols = coin(draw);
  return interval => texts => interval.name(texts, inSymbols);
};

export const semitones =
  (count: number): Text =>
  texts =>
    texts.pageLessonQuizNSemitones(count);
