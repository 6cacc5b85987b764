/*
 * Builds the Phrygian lesson by passing its scale, two texts and `minorInside` to `modeLesson`.
 */
import { DiatonicScale } from '../../theory/scales/scale_type';
import { minorInside, modeLesson } from './mode_lesson';

export const content = modeLesson(DiatonicScale.phrygian, {
  description: t => t.lessonScalePhrygianModeDescription,
  use: t => t.lessonScalePhrygianModeUse,
  pentatonic: minorInside,
});
