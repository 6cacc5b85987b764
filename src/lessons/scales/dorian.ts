/*
 * Builds the Dorian lesson through modeLesson, compared with the minor pentatonic scale, whose
 * notes Dorian contains.
 */
import { DiatonicScale } from '../../theory/scales/scale_type';
import { minorInside, modeLesson } from './mode_lesson';

export const content = modeLesson(DiatonicScale.dorian, {
  description: t => t.lessonScaleDorianModeDescription,
  use: t => t.lessonScaleDorianModeUse,
  pentatonic: minorInside,
});
