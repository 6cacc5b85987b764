import { p } from '../../blocks/text_blocks';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { LessonContent } from '../lesson_content';
import { heardBelow, movable, places, spelledBelow } from './interval_blocks';
import { alreadyCovered, briefInversionWithOctave, inverted, invertedLength } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

const { root, p4, dim5, p5, octave } = ChordInterval;

export const content: LessonContent = {
  chapters: [
    inverted(
      'invertedOctave',
      octave,
      p(t => t.lessonPerfectIntervalsInversionsInvertedOctave1),
      p(t => t.lessonPerfectIntervalsInversionsInvertedOctave2),
      heardBelow(octave),
      // An octave below the root lies another root.
      movable(root, { startFret: 2, length: 7 }, '5 x 7 x x x', '5 x x 2 x x', '5 x x x x 5'),
    ),
    inverted(
      'invertedFifth',
      p5,
      invertedLength(p5),
      spelledBelow(p5),
      alreadyCovered(p5),
      heardBelow(p5),
      movable(p5, { startFret: 10, length: 6 }, '12 12 x x x x', '12 x x 14 x x', '12 x x x 10 x'),
    ),
    inverted(
      'invertedFourth',
      p4,
      p(t => t.lessonPerfectIntervalsInversionsInvertedFourth2),
      spelledBelow(p4),
      heardBelow(p4),
      p(t => t.lessonPerfectIntervalsInversionsInvertedFourth3),
      places(p4, '10 12 x x x x', 'x x x 7 10 x'),
      places(p4, '10 x 7 x x x', 'x x x 7 x 5'),
    ),
    briefInversionWithOctave('invertedFourthOctave', p4, places(p4, '10 x x x 10 x')),
    inverted(
      'invertedTritone',
      dim5,
      p(t => t.lessonPerfectIntervalsInversionsTritone1),
      spelledBelow(dim5),
      heardBelow(dim5),
      p(t => t.lessonPerfectIntervalsInversionsTritone2),
      movable(dim5, { startFret: 7, length: 7 }, '11 12 x x x x', '11 x 7 x x x', '11 x x x 10 x'),
    ),
  ],
  recap: intervalRecap({
    anyKey: true,
    below: {
      startFret: 7,
      length: 9,
      shapes: [
        [p4, '10 12 x x x x', '10 x 7 x x x', '10 x x x 10 x'],
        [dim5, '11 12 x x x x', '11 x x 14 x x', '11 x x x 10 x'],
        [p5, '12 12 x x x x', '12 x x 14 x x', '12 x x x 10 x'],
      ],
    },
  }),
  ...intervalQuizzes([p4, dim5, p5, octave], { below: true }),
};
