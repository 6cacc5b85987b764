import type { LibraryPreset } from '../../../backend/model/library_preset';
import type { PresetCollection } from '../../../backend/state/preset_collections';
import type { AppLocalizations } from '../../../l10n/app_localizations';
import { englishTexts } from '../../../l10n/texts';

type Presets<P extends LibraryPreset<P>> = Pick<PresetCollection<P>, 'saved' | 'builtIn'>;

/** The preset that selects the same as the page: one of the learner's, else a built-in one. */
export function matchingPreset<P extends LibraryPreset<P>>(
  { saved, builtIn }: Presets<P>,
  current: P,
): { preset: P; isSaved: boolean } | undefined {
  const own = saved.models.find(preset => preset.equals(current));
  const preset = own ?? builtIn.values.find(preset => preset.equals(current));
  return preset && { preset, isSaved: own !== undefined };
}

/** Built-in presets count under their English names, whatever the learner's language. */
export function isNameTaken<P extends LibraryPreset<P>>(
  { saved, builtIn }: Presets<P>,
  name: string,
): boolean {
  return (
    saved.models.some(preset => preset.name === name) ||
    builtIn.values.some(preset => preset.nameBuilder?.(englishTexts) === name)
  );
}

/** A name for the next preset, which its number tells from those that are there. */
export function freeName<P extends LibraryPreset<P>>(presets: Presets<P>, texts: AppLocalizations): string {
  let number = presets.saved.models.length + 1;
  while (isNameTaken(presets, texts.toggleFavoritePresetCount(number))) number++;
  return texts.toggleFavoritePresetCount(number);
}
