/*
 * Assembles the major scale lesson around its relation to the major pentatonic scale. After the
 * intervals, the pentatonic comparison and the tonal analysis, it follows the scale along one
 * string, two strings and the positions, ending with the full neck. Only the E position is written
 * out here, because furtherPositions supplies the chapters that follow it.
 */
import { scaleDrone } from '../../blocks/sound_blocks';
import { p, spacedBullets } from '../../blocks/text_blocks';
import { ChordInterval } from '../../theory/notes/chord_interval';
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
import { withIntervals } from './scale_formulas';
import { compared } from './scale_positions';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';
import { alongStrings, wholeNeck } from './scale_strips';

const { major } = DiatonicScale;
const { majorPentatonic } = PentatonicScale;
/**
 * The A and B string intervals must be notes of the scale. Major has both a fourth and a major
 * third, so p11 and maj10 can both be used, and neither string is passed undefined.
 */
const { octave, maj10, p11 } = ChordInterval;

/**
 * The same block object appears in the intervals chapter and again in the single string chapter,
 * so a change to it shows in both places.
 */
const formula = withIntervals(major);

/**
 * Major pentatonic is the major scale without its 4 and 7: 0 2 4 7 9 out of 0 2 4 5 7 9 11. This
 * is why it can serve as the comparison scale in the E position, the further positions and the
 * full neck. It is also among the similar sounds in the quizzes, where major itself is listed too.
 */
export const content: LessonContent = {
  chapters: [
    intervals(
      p(t => t.lessonScaleMajorIntro),
      scaleDrone(major),
      p(t => t.lessonScaleMajorHarmonyReference),
      p(t => t.lessonScaleMajorDiatonicDefinition),
      formula,
    ),
    chapter(
      'relationMajorPentatonic',
      t => t.lessonScaleMajorPentatonicRelation,
      rootToggle,
      p(t => t.lessonScaleMajorIntervalComparison),
      withIntervals(majorPentatonic),
      p(t => t.lessonScaleMajorMoodComparison),
      scaleDrone(majorPentatonic),
    ),
    tonalAnalysis(
      p(t => t.lessonScaleMajorTonePurpose),
      spacedBullets(
        t => t.lessonScaleMajorDefiningTones,
        t => t.lessonScaleMajorSupportingTones,
        t => t.lessonScaleMajorTensionTones,
      ),
      p(t => t.lessonScaleMajorSpicyVsPleasant),
    ),
    singleString(
      p(t => t.lessonScaleSingleStringIntro),
      formula,
      alongStrings(major, { E: octave }),
      p(t => t.lessonScaleMajorSingleStringExploreTension),
    ),
    adjacentStrings(
      p(t => t.lessonScaleMajorAdjacentPatternDescription),
      alongStrings(major, { E: octave, A: p11 }),
      p(t => t.lessonScaleMajorBGStringsDiagonal),
      alongStrings(major, { G: octave, B: maj10 }),
    ),
    ePosition(
      p(t => t.lessonScaleMajorCagedIntro),
      compared(major, 'E', majorPentatonic),
      p(t => t.lessonScaleMajorThreeNpsNote),
      p(t => t.lessonScaleMajorCagedBenefit),
    ),
    ...furtherPositions(major, majorPentatonic),
    fullFretboard(
      p(t => t.lessonScaleFinalFull),
      wholeNeck(major),
      p(t => t.lessonScaleMajorPentatonicReference),
      wholeNeck(majorPentatonic),
    ),
  ],
  recap: scaleRecap([major]),
  ...scaleQuizzes(major, { soundsLike: [major, majorPentatonic] }),
};
