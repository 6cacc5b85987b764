/*
 * Teaches the blues scale by comparing it with the minor pentatonic scale, which has the same
 * notes except for the added ♭5. The chapters go from the formula to one string, to pairs of
 * strings, to positions and finally to the whole neck. In contrast to lessons that generate these
 * chapters in one call, most of them are written out here to make room for their own texts.
 */
import { scaleDrone } from '../../blocks/sound_blocks';
import { p } from '../../blocks/text_blocks';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { BluesScale, DiatonicScale, PentatonicScale } from '../../theory/scales/scale_type';
import type { LessonContent } from '../lesson_content';
import {
  adjacentStrings,
  ePosition,
  fullFretboard,
  furtherPositions,
  intervals,
  singleString,
} from './scale_chapters';
import { stacked, withIntervals } from './scale_formulas';
import { compared } from './scale_positions';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';
import { alongStrings, wholeNeck } from './scale_strips';

const { blues } = BluesScale;
const { minorPentatonic } = PentatonicScale;
const { octave, p11 } = ChordInterval;

/**
 * The strips cover the E string first, then the pairs E and A, and G and B. The entry `B:
 * undefined` is still a key of its object, so it names the second string of the pair without
 * giving an interval for it. `furtherPositions` returns several chapters, hence the spread.
 */
export const content: LessonContent = {
  chapters: [
    intervals(
      p(t => t.lessonScaleBluesIntervalsDescription1),
      scaleDrone(blues),
      p(t => t.lessonScaleBluesIntervalsDescription2),
      stacked(withIntervals(blues), withIntervals(minorPentatonic)),
      p(t => t.lessonScaleBluesIntervalsDescription3),
    ),
    singleString(
      p(t => t.lessonScaleSingleStringIntro),
      withIntervals(blues),
      alongStrings(blues, { E: octave }),
      p(t => t.lessonScaleBluesSingleStringParagraph),
    ),
    adjacentStrings(
      p(t => t.lessonScaleBluesAdjacentStringsDescription1),
      alongStrings(blues, { E: octave, A: p11 }),
      p(t => t.lessonScaleBluesAdjacentStringsDescription2),
      alongStrings(blues, { G: octave, B: undefined }),
      p(t => t.lessonScaleBluesAdjacentStringsDescription3),
      p(t => t.lessonScaleBluesAdjacentStringsDescription4),
    ),
    ePosition(
      p(t => t.lessonScaleBluesEPositionDescription),
      compared(blues, 'E', minorPentatonic),
      p(t => t.lessonScaleBlues3NPSDescription),
    ),
    ...furtherPositions(blues, minorPentatonic),
    fullFretboard(
      p(t => t.lessonScaleFinalFull),
      wholeNeck(blues),
    ),
  ],
  recap: scaleRecap([blues]),
  ...scaleQuizzes(blues, { soundsLike: [DiatonicScale.minor, minorPentatonic, blues] }),
};
