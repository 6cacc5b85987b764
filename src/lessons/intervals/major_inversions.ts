/*
 * Defines the lesson about the inversions of the four major intervals, with the other note below
 * the root. The chapter functions insert the length, and for plain inversions also formula and
 * drone, before the blocks given here. The chapters thus supply little more than shapes.
 */
import { p } from '../../blocks/text_blocks';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { LessonContent } from '../lesson_content';
import { movableShapes, titledShapes } from './interval_blocks';
import { alreadyCovered, briefInversion, briefInversionWithOctave } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

/**
 * These are the intervals before inversion. In "7 x 7 x x x", maj2 sounds as 10 semitones, with
 * the root on top.
 */
const { maj2, maj3, maj6, maj7 } = ChordInterval;

/**
 * With only `below`, the recap starts inverted. Its sixth and seventh begin on the second-lowest
 * string, which keeps them within the visible frets: "14 12 x x x x" would reach fret 14. The
 * option `below: true` adds shapes below the root to the quizzes and keeps those above it.
 */
export const content: LessonContent = {
  chapters: [
    briefInversion('invertedMajorSecond', maj2, titledShapes(maj2, '7 x 7 x x x', 'x x x 4 x 5')),
    briefInversionWithOctave(
      'invertedMajorSecondOctave',
      maj2,
      titledShapes(maj2, '7 x x x 10 x'),
      titledShapes(maj2, '7 x x x x 5'),
    ),
    briefInversion(
      'invertedMajorThird',
      maj3,
      alreadyCovered(maj3),
      movableShapes(maj3, { startFret: 7, length: 7 }, '9 12 x x x x', '9 x 7 x x x', '9 x x x 10 x'),
    ),
    briefInversion(
      'invertedMajorSixth',
      maj6,
      titledShapes(maj6, '14 12 x x x x', 'x x x 11 10 x'),
      titledShapes(maj6, '2,5 x x x x x'),
    ),
    briefInversionWithOctave('invertedMajorSixthOctave', maj6, titledShapes(maj6, '2 x x 2 x x')),
    briefInversion(
      'invertedMajorSeventh',
      maj7,
      p(t => t.lessonMajorIntervalsInversionsInvertedMajorSeventh2),
      titledShapes(maj7, '16 12 x x x x', 'x x x 13 10 x'),
      titledShapes(maj7, '4,5 x x x x x'),
    ),
    briefInversionWithOctave('invertedMajorSeventhOctave', maj7, titledShapes(maj7, '4 x 7 x x x')),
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
