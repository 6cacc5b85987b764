/*
 * Defines the lesson about the minor second, third, sixth and seventh above the root. The second,
 * sixth and seventh each get a plain chapter, one with an added octave and one about usage. The
 * third has only a plain chapter with movable shapes, which points to earlier coverage. Recap and
 * quizzes then cover the same four intervals.
 */
import { gap, p } from '../../blocks/text_blocks';
import { AlteredChordType, DominantChordType, MinorChordType } from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { DiatonicScale } from '../../theory/scales/scale_type';
import type { LessonContent } from '../lesson_content';
import { chordsWith, drone, formula, movableShapes, scalesWith, titledShapes } from './interval_blocks';
import { alreadyCovered, basics, briefWithOctave, usage } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

/**
 * Here min7 is the interval. The chord of the same name has to be written as MinorChordType.min7.
 */
const { min2, min3, min6, min7 } = ChordInterval;
/**
 * Each scale must contain the interval of the chapter that shows it: dorian has a minor seventh
 * but a major sixth, so it is listed only with the seventh.
 */
const { minor, dorian, phrygian, mixolydian, locrian } = DiatonicScale;

/**
 * Shapes must match the length that the chapter states. The minor sixth with an octave is 8 + 12 =
 * 20 semitones long, which "5 x x x 6 x" spans. The recap may mix both sizes: "5 x x 3 x x" is a
 * minor second plus an octave, 13 semitones. Its shapes use frets 1 to 8, inside the range that
 * starts at fret 1. It opens with the first interval listed, the minor second, and its row of
 * buttons has the same order as the shapes.
 */
export const content: LessonContent = {
  chapters: [
    basics(
      'minorSecond',
      min2,
      p(t => t.lessonMinorIntervalsMinorSecondParagraph1),
      formula(min2),
      drone(min2),
      titledShapes(min2, '5 1 x x x x', 'x x x 14 11 x'),
      gap(),
      p(t => t.lessonMinorIntervalsMinorSecondParagraph3),
      titledShapes(min2, '5,6 x x x x x'),
    ),
    briefWithOctave('minorSecondOctave', min2, titledShapes(min2, '5 x 8 x x x', 'x x 7 x 11 x')),
    usage(
      'minorSecondUsage',
      min2,
      p(t => t.lessonMinorIntervalsMinorSecondUsage1),
      scalesWith(min2, [phrygian, locrian]),
      p(t => t.lessonMinorIntervalsMinorSecondUsage2),
    ),
    basics(
      'minorThird',
      min3,
      alreadyCovered(min3),
      formula(min3),
      drone(min3),
      movableShapes(min3, { startFret: 3, length: 6 }, '5,8 x x x x x', '5 3 x x x x', '5 x x 5 x x'),
    ),
    basics(
      'minorSixth',
      min6,
      p(t => t.lessonMinorIntervalsMinorSixthParagraph1),
      formula(min6),
      drone(min6),
      titledShapes(min6, '5 8 x x x x', 'x x x 2 6 x'),
      titledShapes(min6, '5 x 3 x x x', 'x x x 2 x 1'),
    ),
    briefWithOctave('minorSixthOctave', min6, titledShapes(min6, '5 x x x 6 x')),
    usage(
      'minorSixthUsage',
      min6,
      p(t => t.lessonMinorIntervalsMinorSixthUsage1),
      scalesWith(min6, [minor, phrygian], { startFret: 4 }),
      p(t => t.lessonMinorIntervalsMinorSixthUsage2),
      p(t => t.lessonMinorIntervalsMinorSixthUsage3),
    ),
    basics(
      'minorSeventh',
      min7,
      p(t => t.lessonMinorIntervalsMinorSeventhParagraph1),
      formula(min7),
      drone(min7),
      p(t => t.lessonMinorIntervalsMinorSeventhParagraph3),
      titledShapes(min7, '5 x 5 x x x', 'x x x 2 x 3'),
    ),
    briefWithOctave(
      'minorSeventhOctave',
      min7,
      titledShapes(min7, '5 x x x 8 x'),
      titledShapes(min7, '5 x x x x 3'),
    ),
    usage(
      'minorSeventhUsage',
      min7,
      p(t => t.lessonMinorIntervalsMinorSeventhUsage1),
      chordsWith(
        min7,
        [DominantChordType.dom7, '5 7 5 6 5 5'],
        [MinorChordType.min7, '5 7 5 5 5 5'],
        [AlteredChordType.min7Flat5, '5 6 5 5 x x'],
      ),
      p(t => t.lessonMinorIntervalsMinorSeventhUsage2),
      scalesWith(min7, [minor, dorian, mixolydian]),
    ),
  ],
  recap: intervalRecap({
    above: {
      startFret: 1,
      length: 9,
      shapes: [
        [min2, '5,6 x x x x x', '5 1 x x x x', '5 x x 3 x x'],
        [min3, '5,8 x x x x x', '5 3 x x x x', '5 x x 5 x x'],
        [min6, '5 8 x x x x', '5 x 3 x x x', '5 x x x 6 x'],
        [min7, '5 x 5 x x x', '5 x x x 8 x', '5 x x x x 3'],
      ],
    },
  }),
  ...intervalQuizzes([min2, min3, min6, min7]),
};
