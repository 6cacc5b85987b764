import { ChordInterval } from '../../theory/notes/chord_interval';
import { p } from '../blocks/text_blocks';
import type { LessonContent } from '../lesson_content';
import { heardBelow, movable, places, spelledBelow } from './interval_blocks';
import {
  alreadyCovered,
  inverted,
  invertedLength,
  invertedOctaveLength,
  invertedWithOctave,
} from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

const { maj2, maj3, maj6, maj7 } = ChordInterval;

export const content: LessonContent = {
  chapters: [
    inverted(
      'invertedMajorSecond',
      maj2,
      invertedLength(maj2),
      spelledBelow(maj2),
      heardBelow(maj2),
      places(maj2, '7 x 7 x x x', 'x x x 4 x 5'),
    ),
    invertedWithOctave(
      'invertedMajorSecondOctave',
      maj2,
      invertedOctaveLength(maj2),
      places(maj2, '7 x x x 10 x'),
      places(maj2, '7 x x x x 5'),
    ),
    inverted(
      'invertedMajorThird',
      maj3,
      invertedLength(maj3),
      spelledBelow(maj3),
      heardBelow(maj3),
      alreadyCovered(maj3),
      movable(maj3, { startFret: 7, length: 7 }, '9 12 x x x x', '9 x 7 x x x', '9 x x x 10 x'),
    ),
    inverted(
      'invertedMajorSixth',
      maj6,
      invertedLength(maj6),
      spelledBelow(maj6),
      heardBelow(maj6),
      places(maj6, '14 12 x x x x', 'x x x 11 10 x'),
      places(maj6, '2,5 x x x x x'),
    ),
    invertedWithOctave(
      'invertedMajorSixthOctave',
      maj6,
      invertedOctaveLength(maj6),
      places(maj6, '2 x x 2 x x'),
    ),
    inverted(
      'invertedMajorSeventh',
      maj7,
      invertedLength(maj7),
      spelledBelow(maj7),
      heardBelow(maj7),
      p(t => t.lessonMajorIntervalsInversionsInvertedMajorSeventh2),
      places(maj7, '16 12 x x x x', 'x x x 13 10 x'),
      places(maj7, '4,5 x x x x x'),
    ),
    invertedWithOctave(
      'invertedMajorSeventhOctave',
      maj7,
      invertedOctaveLength(maj7),
      places(maj7, '4 x 7 x x x'),
    ),
  ],
  recap: intervalRecap({
    below: {
      startFret: 5,
      length: 9,
      shapes: [
        [maj2, '7 x 7 x x x', '7 x x x x 5', '7 x x x 10 x'],
        [maj3, '9 x 7 x x x', '9 12 x x x x', '9 x x x 10 x'],
        [maj6, 'x 9 7 x x x', 'x 9,12 x x x x', 'x 9 x x 10 x'],
        [maj7, 'x 11 7 x x x', 'x 11,12 x x x x', 'x 11 x x 10 x'],
      ],
    },
  }),
  ...intervalQuizzes([maj2, maj3, maj6, maj7], { below: true }),
};
