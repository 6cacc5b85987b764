/*
 * Defines the lesson about the major second, third, sixth and seventh above the root. Chapters go
 * from the smallest interval to the largest: first the plain interval, then the one with an added
 * octave, then its use in chords and scales. The third has a single chapter with movable shapes,
 * which refers to earlier coverage. Shape strings list the six strings from the lowest: a number
 * is a fret, x a silent string, and a comma separates two notes on one string.
 */
import { gap, p } from '../../blocks/text_blocks';
import {
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
  MiscChordType,
} from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { DiatonicScale } from '../../theory/scales/scale_type';
import type { LessonContent } from '../lesson_content';
import { chordsWith, drone, formula, movableShapes, scalesWith, titledShapes } from './interval_blocks';
import { alreadyCovered, basics, briefWithOctave, usage } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

const { maj2, maj3, maj6, maj7 } = ChordInterval;
/**
 * The chord types maj6 and maj7 are written with their class below, because those names already
 * belong to the intervals here.
 */
const { sus2 } = MiscChordType;
/**
 * A usage chapter may only list scales that contain its interval. Minor therefore appears with the
 * second, but not with the sixth or seventh.
 */
const { major, minor, dorian, lydian } = DiatonicScale;

/**
 * Octave chapters need shapes that are 12 semitones wider: the sixth has 9 + 12 = 21, as in "5 x x
 * x 7 x". The recap has only shapes above the root, so it starts uninverted, with the first
 * interval listed. Its buttons follow the order of the shapes, and each interval needs exactly
 * three. The frets in use, 1 to 9, must stay inside the range that starts at fret 1. The quizzes
 * take their own shapes from tables indexed by semitones, so edits here don't change them.
 */
export const content: LessonContent = {
  chapters: [
    basics(
      'majorSecond',
      maj2,
      p(t => t.lessonMajorIntervalsMajorSecondParagraph1),
      formula(maj2),
      drone(maj2),
      titledShapes(maj2, '5 2 x x x x', 'x x x 14 12 x'),
      gap(),
      p(t => t.lessonMajorIntervalsMajorSecondParagraph3),
      titledShapes(maj2, '5,7 x x x x x'),
    ),
    briefWithOctave('majorSecondOctave', maj2, titledShapes(maj2, '5 x x 4 x x', 'x x 7 x x 7')),
    usage(
      'majorSecondUsage',
      maj2,
      p(t => t.lessonMajorIntervalsMajorSecondUsage1),
      chordsWith(maj2, [sus2, '5 2 2 2 5 5'], [sus2, 'x 12 14 14 12 12'], [sus2, 'x x 7 9 10 7']),
      gap(),
      p(t => t.lessonMajorIntervalsMajorSecondUsage2),
      scalesWith(maj2, [major, minor]),
    ),
    basics(
      'majordThird',
      maj3,
      alreadyCovered(maj3),
      formula(maj3),
      drone(maj3),
      movableShapes(maj3, { startFret: 4, length: 6 }, '5,9 x x x x x', '5 4 x x x x', '5 x x 6 x x'),
    ),
    basics(
      'majorSixth',
      maj6,
      p(t => t.lessonMajorIntervalsMajorSixthParagraph1),
      formula(maj6),
      drone(maj6),
      titledShapes(maj6, '5 x 4 x x x', 'x x x 2 x 2'),
      gap(),
      p(t => t.lessonMajorIntervalsMajorSixthParagraph2),
      titledShapes(maj6, '5 9 x x x x', 'x x x 2 7 x'),
    ),
    briefWithOctave(
      'majorSixthOctave',
      maj6,
      titledShapes(maj6, '5 x x x 7 x'),
      titledShapes(maj6, '5 x x x x 2'),
    ),
    usage(
      'majorSixthUsage',
      maj6,
      p(t => t.lessonMajorIntervalsMajorSixthUsage1),
      chordsWith(
        maj6,
        [MajorChordType.maj6, 'x 12 11 11 10 x'],
        [MajorChordType.maj6, 'x 12 14 14 14 14'],
        [MinorChordType.min6, '5 x 4 5 5 5'],
      ),
      gap(),
      p(t => t.lessonMajorIntervalsMajorSixthUsage2),
      scalesWith(maj6, [major, dorian]),
    ),
    basics(
      'majorSeventh',
      maj7,
      p(t => t.lessonMajorIntervalsMajorSeventhParagraph1),
      formula(maj7),
      drone(maj7),
      titledShapes(maj7, '5 x 6 x x x', 'x x x 2 x 4'),
    ),
    briefWithOctave(
      'majorSeventhOctave',
      maj7,
      titledShapes(maj7, '5 x x x 9 x'),
      titledShapes(maj7, '5 x x x x 4'),
    ),
    usage(
      'majorSeventhUsage',
      maj7,
      p(t => t.lessonMajorIntervalsMajorSeventhUsage1),
      chordsWith(
        maj7,
        [MajorChordType.maj7, 'x 12 11 9 9 9'],
        [MajorChordType.maj7, 'x 12 14 13 14 12'],
        [MinorMajor7ChordType.minMaj7, 'x 12 14 13 13 12'],
      ),
      gap(),
      p(t => t.lessonMajorIntervalsMajorSeventhUsage2),
      scalesWith(maj7, [major, lydian]),
    ),
  ],
  recap: intervalRecap({
    above: {
      startFret: 1,
      length: 10,
      shapes: [
        [maj2, '5,7 x x x x x', '5 2 x x x x', '5 x x 4 x x'],
        [maj3, '5,9 x x x x x', '5 4 x x x x', '5 x x 6 x x'],
        [maj6, '5 9 x x x x', '5 x 4 x x x', '5 x x x 7 x'],
        [maj7, '5 x 6 x x x', '5 x x 1 x x', '5 x x x x 4'],
      ],
    },
  }),
  ...intervalQuizzes([maj2, maj3, maj6, maj7]),
};
