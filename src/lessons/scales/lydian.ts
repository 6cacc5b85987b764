/*
 * Builds the Lydian lesson through modeLesson, compared with the major pentatonic scale, whose
 * notes Lydian contains.
 */
import { DiatonicScale } from '../../theory/scales/scale_type';
import { majorInside, modeLesson } from './mode_lesson';

export const content = modeLesson(DiatonicScale.lydian, {
  description: t => t.lessonScaleLydianModeDescription,
  use: t => t.lessonScaleLydianModeUse,
  pentatonic: majorInside,
});
