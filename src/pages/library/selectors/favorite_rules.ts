import type { LibraryPreset } from '../../../backend/model/library_preset';
import type { PresetCollection } from '../../../backend/state/preset_collections';
import type { AppLocalizations } from '../../../l10n/app_localizations';
import { englishTexts } from '../../../l10n/texts';

type Presets<P extends LibraryPreset<P>> = Pick<PresetCollection<P>, 'saved' | 'builtIn'>;

/** Finds the preset that matches the current selection. The learner's presets take precedence over built-in ones. */
export function matchingPreset<P extends LibraryPreset<P>>(
  { saved, builtIn }: Presets<P>,
  current: P,
): { preset: P; isSaved: boolean } | undefined {
  const own = saved.models.find(preset => preset.equals(current));
  const preset = own ?? builtIn.values.find(preset => preset.equals(current));
  return preset && { preset, isSaved: own !== undefined };
}

/** Whether a saved preset has this name, or a built-in preset has this English name. */
export function isNameTaken<P extends LibraryPreset<P>>(
  { saved, builtIn }: Presets<P>,
  name: string,
): boolean {
  return (
    saved.models.some(preset => preset.name === name) ||
    builtIn.values.some(preset => preset.nameBuilder?.(englishTexts) === name)
  );
}

/** Proposes an unused name for a new preset: "Preset 3" if the learner has two presets. */
export function freeName<P extends LibraryPreset<P>>(presets: Presets<P>, texts: AppLocalizations): string {
  let number = presets.saved.models.length + 1;
  while (isNameTaken(presets, texts.toggleFavoritePresetCount(number))) number++;
  return texts.toggleFavoritePresetCount(number);
}
