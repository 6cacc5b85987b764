import type { Text } from '../../blocks/text_blocks';
import { capitalizedName, type Name, nameOf } from '../../l10n/name';
import type { MusicNote } from '../../theory/notes/music_note';
import { DiatonicScale, type SubScaleType } from '../../theory/scales/scale_type';

/** Returns the mode name of a scale: the major scale is "Ionian", the minor scale "Aeolian". */
export function modeName(scale: SubScaleType): Name {
  if (scale === DiatonicScale.major) return nameOf('enumDiatonicScaleIonian');
  if (scale === DiatonicScale.minor) return nameOf('enumDiatonicScaleAeolian');
  return scale;
}

/** Returns the mode name of a scale with a capital letter, for use outside a sentence: "Dorian". */
export const modeTitle =
  (scale: SubScaleType): Text =>
  texts =>
    capitalizedName(modeName(scale), texts);

/**
 * Returns the mode name of a scale. The major and the minor scale also get their usual name on a second line:
 * "Aeolian" and "(minor scale)".
 */
export const modeFullName =
  (scale: SubScaleType, key?: MusicNote): Text =>
  texts => {
    const mode = modeName(scale);
    if (mode === scale) return key ? scale.title(texts, key) : capitalizedName(mode, texts);
    return key
      ? texts.pageLessonQuizModeAndScaleInKey(key.symbol, mode, scale)
      : texts.pageLessonQuizModeAndScale(mode, scale);
  };

/**
 * Returns the name with the word "scale" or "mode": "Minor scale". The name "Minor" alone could be mistaken for an
 * interval.
 */
export const scaleTitle =
  (scale: SubScaleType, isMode: boolean): Text =>
  texts =>
    isMode ? texts.lessonScaleModeTitle(scale) : texts.lessonScaleTitle(scale);
