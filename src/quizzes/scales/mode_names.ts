import type { LessonTexts } from '../../l10n/lesson_texts';
import { DiatonicScale, type SubScaleType } from '../../theory/scales/scale_type';

/** The name that a scale has as a mode of the major scale, and its usual name where that differs. */
export function modeNames(mode: SubScaleType, texts: LessonTexts): [name: string, usualName?: string] {
  if (mode === DiatonicScale.major)
    return [texts.enumDiatonicScaleIonian, texts.enumProgressionBaseScaleMajor];
  if (mode === DiatonicScale.minor)
    return [texts.enumDiatonicScaleAeolian, texts.enumProgressionBaseScaleMinor];
  return [mode.str(texts)];
}

/** Both names, one under the other. */
export function modeFullName(mode: SubScaleType, texts: LessonTexts): string {
  const [name, usualName] = modeNames(mode, texts);
  return usualName === undefined ? name : `${name}\n(${usualName})`;
}
