/*
 * Builds the content of the lesson on the same intervals played downwards, where the root is the
 * higher of the two notes. The chapters, the recap and the quizzes are told this separately: by
 * the inverted builders, by the `below` key and by the `below: true` option.
 */
import { p } from '../../blocks/text_blocks';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { LessonContent } from '../lesson_content';
import { invertedDrone, invertedFormula, movableShapes, titledShapes } from './interval_blocks';
import { alreadyCovered, briefInversionWithOctave, inverted, invertedLength } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

/**
 * An inversion spans 12 semitones minus the interval. For p5, '12 12 x x x x' puts the root 5
 * semitones above the other note (12 - 7); for p4, '10 12 x x x x' puts it 7 above.
 */
const { root, p4, dim5, p5, octave } = ChordInterval;

/**
 * Chapter ids match the `chapters` of Lesson.perfectIntervalsInversions in words and order. The
 * recap's shapes leave out the octave, which the quizzes include, and start at fret 7 because '10
 * x 7 x x x' reaches down to it.
 */
export const content: LessonContent = {
  chapters: [
    inverted(
      'invertedOctave',
      octave,
      p(t => t.lessonPerfectIntervalsInversionsInvertedOctave1),
      p(t => t.lessonPerfectIntervalsInversionsInvertedOctave2),
      invertedDrone(octave),
      // Labels both notes "R". With `octave` instead of `root`, the higher note would be labelled "8".
      movableShapes(root, { startFret: 2, length: 7 }, '5 x 7 x x x', '5 x x 2 x x', '5 x x x x 5'),
    ),
    inverted(
      'invertedFifth',
      p5,
      invertedLength(p5),
      invertedFormula(p5),
      alreadyCovered(p5),
      invertedDrone(p5),
      movableShapes(p5, { startFret: 10, length: 6 }, '12 12 x x x x', '12 x x 14 x x', '12 x x x 10 x'),
    ),
    inverted(
      'invertedFourth',
      p4,
      p(t => t.lessonPerfectIntervalsInversionsInvertedFourth2),
      invertedFormula(p4),
      invertedDrone(p4),
      p(t => t.lessonPerfectIntervalsInversionsInvertedFourth3),
      titledShapes(p4, '10 12 x x x x', 'x x x 7 10 x'),
      titledShapes(p4, '10 x 7 x x x', 'x x x 7 x 5'),
    ),
    briefInversionWithOctave('invertedFourthOctave', p4, titledShapes(p4, '10 x x x 10 x')),
    inverted(
      'invertedTritone',
      dim5,
      p(t => t.lessonPerfectIntervalsInversionsTritone1),
      invertedFormula(dim5),
      invertedDrone(dim5),
      p(t => t.lessonPerfectIntervalsInversionsTritone2),
      movableShapes(dim5, { startFret: 7, length: 7 }, '11 12 x x x x', '11 x 7 x x x', '11 x x x 10 x'),
    ),
  ],
  recap: intervalRecap({
    playInAnyKey: true,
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
