import type { Text } from '../../blocks/text_blocks';
import { type Name, nameOf, standingAlone } from '../../l10n/name';
import type { MusicNote } from '../../theory/notes/music_note';
import { DiatonicScale, type SubScaleType } from '../../theory/scales/scale_type';

/** What a scale is called as a mode of the major scale. */
export function modeName(scale: SubScaleType): Name {
  if (scale === DiatonicScale.major) return nameOf('enumDiatonicScaleIonian');
  if (scale === DiatonicScale.minor) return nameOf('enumDiatonicScaleAeolian');
  return scale;
}

/** The same, standing alone. */
export const modeTitle =
  (scale: SubScaleType): Text =>
  texts =>
    standingAlone(modeName(scale), texts);

/** The same, and where the scale usually goes by another name, that one below. */
export const modeFullName =
  (scale: SubScaleType, key?: MusicNote): Text =>
  texts => {
    const mode = modeName(scale);
    if (mode === scale) return key ? scale.title(texts, key) : standingAlone(mode, texts);
    return key
      ? texts.pageLessonQuizModeAndScaleInKey(key.symbol, mode, scale)
      : texts.pageLessonQuizModeAndScale(mode, scale);
  };

/** "Minor scale" or "Dorian mode": beside intervals, "Minor" alone would be taken for one of them. */
export const scaleTitle =
  (scale: SubScaleType, isMode: boolean): Text =>
  texts =>
    isMode ? texts.lessonScaleModeTitle(scale) : texts.lessonScaleTitle(scale);
