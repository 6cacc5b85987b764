/*
 * Builds the Mixolydian lesson through modeLesson, compared with the major pentatonic scale, whose
 * notes Mixolydian contains.
 */
import { DiatonicScale } from '../../theory/scales/scale_type';
import { majorInside, modeLesson } from './mode_lesson';

export const content = modeLesson(DiatonicScale.mixolydian, {
  description: t => t.lessonScaleMixolydianModeDescription,
  use: t => t.lessonScaleMixolydianModeUse,
  pentatonic: majorInside,
});
