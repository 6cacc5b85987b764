/*
 * Builds the Locrian lesson without a pentatonic comparison, because its ♭5 rules out both
 * pentatonic scales.
 */
import { DiatonicScale } from '../../theory/scales/scale_type';
import { modeLesson } from './mode_lesson';

export const content = modeLesson(DiatonicScale.locrian, {
  description: t => t.lessonScaleLocrianModeDescription,
  use: t => t.lessonScaleLocrianModeUse,
});
