/*
 * Assembles the natural minor lesson, using minor pentatonic as the familiar starting point and
 * major as the relative scale. Formulas, drones and a tonal analysis come first, then the scale is
 * laid out on one string, two strings and the positions. The E position is written out, and
 * furtherPositions adds the later ones with the same pentatonic comparison. The quizzes draw their
 * similar sounds from all four scales used in the lesson.
 */
import { sideBySide } from '../../blocks/block';
import { scaleDrone } from '../../blocks/sound_blocks';
import { gap, p, spacedBullets } from '../../blocks/text_blocks';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { DiatonicScale, PentatonicScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent, rootToggle } from '../lesson_content';
import {
  adjacentStrings,
  ePosition,
  fullFretboard,
  furtherPositions,
  intervals,
  singleString,
  tonalAnalysis,
} from './scale_chapters';
import { stacked, withIntervals } from './scale_formulas';
import { compared } from './scale_positions';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';
import { alongStrings, wholeNeck } from './scale_strips';

const { major, minor } = DiatonicScale;
const { majorPentatonic, minorPentatonic } = PentatonicScale;
/**
 * The third and the sixth are the starting points that turn minor and major into each other. Minor
 * (0 2 3 5 7 8 10) read from 3 has the steps 2 2 1 2 2 2 1, which is major. Major read from 9 has
 * the steps 2 1 2 2 1 2 2, which is minor.
 */
const { min3, maj6, octave, p11 } = ChordInterval;

/**
 * The mood chapter passes an empty toggle list and holds only texts and drones. Its forceLTR
 * option keeps the pentatonic drone on the left in right-to-left languages too. On adjacent
 * strings, A gets a p11 because minor has a fourth, and B is undefined because it has no major
 * third. The last neck shows C major, which has the same notes as A minor, so it matches the first
 * neck when that one is in A.
 */
export const content: LessonContent = {
  chapters: [
    intervals(
      p(t => t.lessonScaleMinorIntervalsDescription1),
      scaleDrone(minor),
      p(t => t.lessonScaleMinorIntervalsDescription2),
      stacked(withIntervals(minor), withIntervals(minorPentatonic)),
      p(t => t.lessonScaleMinorIntervalsDescription3),
    ),
    chapter(
      'majorRelation',
      t => t.lessonScaleMinorMajorRelationTitle,
      rootToggle,
      p(t => t.lessonScaleMinorMajorRelationDescription1),
      p(t => t.lessonScaleMinorMajorRelationDescription2),
      stacked(withIntervals(minor), withIntervals(major, { startInterval: maj6 })),
      p(t => t.lessonScaleMinorMajorRelationDescription3),
      stacked(withIntervals(minor, { startInterval: min3 }), withIntervals(major)),
    ),
    chapter(
      'mood',
      t => t.lessonScaleMinorMoodOverview,
      [],
      p(t => t.lessonScaleMinorMoodIntro),
      p(t => t.lessonScaleMinorMoodPentatonicMinor),
      sideBySide([scaleDrone(minorPentatonic), scaleDrone(minor)], { forceLTR: true }),
      gap(),
      p(t => t.lessonScaleMinorMoodPentatonicMajor),
      sideBySide([scaleDrone(majorPentatonic), scaleDrone(major)], { forceLTR: true }),
    ),
    tonalAnalysis(
      p(t => t.lessonScaleMinorTonalAnalysisDescription1),
      spacedBullets(
        t => t.lessonScaleMinorTonalAnalysisBullet1,
        t => t.lessonScaleMinorTonalAnalysisBullet2,
        t => t.lessonScaleMinorTonalAnalysisBullet3,
      ),
      p(t => t.lessonScaleMinorTonalAnalysisDescription2),
    ),
    singleString(
      p(t => t.lessonScaleSingleStringIntro),
      withIntervals(minor),
      alongStrings(minor, { E: octave }),
      p(t => t.lessonScaleMinorSingleStringParagraph),
    ),
    adjacentStrings(
      p(t => t.lessonScaleMinorAdjacentStringsDescription1),
      alongStrings(minor, { E: octave, A: p11 }),
      p(t => t.lessonScaleMinorAdjacentStringsDescription2),
      alongStrings(minor, { G: octave, B: undefined }),
    ),
    ePosition(
      p(t => t.lessonScaleMinorEPositionDescription),
      compared(minor, 'E', minorPentatonic),
      p(t => t.lessonScaleMinor3NPSDescription),
    ),
    ...furtherPositions(minor, minorPentatonic),
    fullFretboard(
      p(t => t.lessonScaleFinalFull),
      wholeNeck(minor),
      p(t => t.lessonScaleMinorFullFretboardDescription),
      wholeNeck(minorPentatonic),
      p(t => t.lessonScaleMinorFullFretboardMajorDescription),
      wholeNeck(major, MusicNote.c),
    ),
  ],
  recap: scaleRecap([minor]),
  ...scaleQuizzes(minor, { soundsLike: [minor, minorPentatonic, major, majorPentatonic] }),
};
