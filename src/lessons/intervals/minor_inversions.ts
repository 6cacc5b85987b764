/*
 * Defines the lesson about the inversions of the four minor intervals, where the root is the upper
 * note. The chapter functions add the introductory blocks, so mostly shapes are given here. The
 * recap and the quizzes reuse the same four intervals.
 */
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { LessonContent } from '../lesson_content';
import { movableShapes, titledShapes } from './interval_blocks';
import { alreadyCovered, briefInversion, briefInversionWithOctave } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

const { min2, min3, min6, min7 } = ChordInterval;

/**
 * The recap starts at fret 12, so its shapes are written high on the neck: "18 x 19 x x x" is "6 x
 * 7 x x x" plus 12 frets. Custom shapes replace all default quiz shapes above the root, so the two
 * that stay are repeated. For the minor sixth, "5 x x x x 1" takes the place of "5 8 x x x x". Its
 * shapes below the root still come from the defaults.
 */
export const content: LessonContent = {
  chapters: [
    briefInversion(
      'invertedMinorSecond',
      min2,
      titledShapes(min2, '6 x 7 x x x', 'x x x 3 x 5'),
      titledShapes(min2, '6 x x 2 x x', 'x x 8 x x 5'),
    ),
    briefInversionWithOctave(
      'invertedMinorSecondOctave',
      min2,
      titledShapes(min2, '6 x x x 10 x'),
      titledShapes(min2, '6 x x x x 5'),
    ),
    briefInversion(
      'invertedMinorThird',
      min3,
      alreadyCovered(min3),
      movableShapes(min3, { startFret: 7, length: 7 }, '8 12 x x x x', '8 x 7 x x x', '8 x x x 10 x'),
    ),
    briefInversion(
      'invertedMinorSixth',
      min6,
      titledShapes(min6, '13 12 x x x x', 'x x x 10 10 x'),
      titledShapes(min6, '1,5 x x x x x'),
    ),
    briefInversionWithOctave(
      'invertedMinorSixthOctave',
      min6,
      titledShapes(min6, '1 x x 2 x x'),
      titledShapes(min6, '13 x x x 10 x'),
    ),
    briefInversion(
      'invertedMinorSeventh',
      min7,
      titledShapes(min7, '15 12 x x x x', 'x x x 12 10 x'),
      titledShapes(min7, '3,5 x x x x x'),
    ),
    briefInversionWithOctave(
      'invertedMinorSeventhOctave',
      min7,
      titledShapes(min7, '3 x 7 x x x'),
      titledShapes(min7, '3 x x 2 x x'),
    ),
  ],
  recap: intervalRecap({
    below: {
      startFret: 12,
      length: 9,
      shapes: [
        [min2, '18 x 19 x x x', '18 x x 14 x x', '18 x x x x 17'],
        [min3, 'x 15 19 x x x', 'x 15 x 14 x x', 'x 15 x x x 17'],
        [min6, '13,17 x x x x x', '13 12 x x x x', '13 x x 14 x x'],
        [min7, '15,17 x x x x x', '15 12 x x x x', '15 x x 14 x x'],
      ],
    },
  }),
  ...intervalQuizzes([min2, min3, min6, min7], {
    below: true,
    customShapes: [[min6, '5 x 3 x x x', '5 x x x 6 x', '5 x x x x 1']],
  }),
};
