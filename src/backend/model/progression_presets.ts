import type { TextKey } from '../../l10n/text_key';
import { ProgressionFilter } from '../../library/progression_filter';
import { ProgressionVoicingsPreferences } from '../../library/progression_voicings_preferences';
import { CAGEDChordVoicing } from '../../theory/chords/chord_voicing_type';
import { ProgressionBaseScale } from '../../theory/progressions/progression_base_scale';
import { ProgressionCategory } from '../../theory/progressions/progression_category';
import { ProgressionGenre } from '../../theory/progressions/progression_genre';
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

/** The built-in presets of the progression library. Random chord voicings stay the same until the app is closed. */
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
