/** How questions name intervals and their lengths. */

import type { Text } from '../../blocks/text_blocks';
import { coin } from '../../quizzes/draw';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { RandomInteger } from '../../utils/random';

const { min2, maj2, min3, maj3, p4, dim5, aug4, p5, min6, maj6, min7, maj7 } = ChordInterval;

/** The eleven intervals within an octave. The tritone has two names, of which a question uses one. */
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

/** Names intervals in words or in symbols, all of a question alike. */
export const randomNaming = (draw: RandomInteger): ((interval: ChordInterval) => Text) => {
  const inSymbols = coin(draw);
  return interval => texts => interval.name(texts, inSymbols);
};

export const semitones =
  (count: number): Text =>
  texts =>
    texts.pageLessonQuizNSemitones(count);
