import { CAGEDChordVoicing } from '../../enums/chord_voicing_type';
import { ProgressionBaseScale } from '../../enums/progression_base_scale';
import { ProgressionCategory } from '../../enums/progression_category';
import { ProgressionGenre } from '../../enums/progression_genre';
import type { TextKey } from '../../l10n/text_key';
import { ProgressionFilter } from '../../types/progression_filter';
import { ProgressionVoicingsPreferences } from '../../types/progression_voicings_preferences';
import { lazyList } from '../../utils/lazy_list';
import { ProgressionPreset } from './progression_preset';

const songs = [ProgressionCategory.progression, ProgressionCategory.cadence];
const theory = [ProgressionCategory.theory];

const caged = new Set(CAGEDChordVoicing.values);
const hidden = new ProgressionVoicingsPreferences(false, false, 0, undefined, caged);
const nearFret = (fret: number) => new ProgressionVoicingsPreferences(true, false, fret, undefined, caged);
const random = (allowCompatible: boolean) => ProgressionVoicingsPreferences.random(allowCompatible, caged);

function preset(
  name: TextKey,
  categories: readonly ProgressionCategory[],
  diagrams: ProgressionVoicingsPreferences,
): ProgressionPreset {
  return ProgressionPreset.internal(
    texts => texts[name],
    new Set(ProgressionGenre.values),
    new ProgressionFilter(new Set(categories), new Set(ProgressionBaseScale.values)),
    diagrams,
  );
}

/** The built-in presets of the progression library. The random ones keep their seeds for the whole run. */
export const ProgressionPresets = lazyList(() => [
  preset('presetDefault', songs, hidden),
  preset('presetDefaultDiagramsOpen', songs, nearFret(0)),
  preset('presetDefaultDiagramsFret5', songs, nearFret(5)),
  preset('presetDefaultDiagramsRandom', songs, random(false)),
  preset('presetDefaultDiagramsRandomPlus', songs, random(true)),
  preset('presetTheory', theory, hidden),
  preset('presetTheoryDiagramsOpen', theory, nearFret(0)),
  preset('presetTheoryDiagramsFret5', theory, nearFret(5)),
  preset('presetTheoryDiagramsRandom', theory, random(false)),
  preset('presetTheoryDiagramsRandomPlus', theory, random(true)),
]);
