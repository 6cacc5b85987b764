import type { LibraryPreset } from '../../../backend/model/library_preset';
import type { PresetCollection } from '../../../backend/state/preset_collections';
import type { AppLocalizations } from '../../../l10n/app_localizations';
import { englishTexts } from '../../../l10n/texts';
import { HeartIcon } from '../../../widgets/selectors/heart_icons';
import type { SettingSelectValue } from '../../../widgets/settings/setting_select';

/**
 * What a library page can open with, by the name that the setting keeps. A saved preset and a built-in one of the
 * same name are one choice.
 */
export function startupPresets<P extends LibraryPreset<P>>(
  { saved, builtIn }: Pick<PresetCollection<P>, 'saved' | 'builtIn'>,
  texts: AppLocalizations,
): Map<string, SettingSelectValue> {
  const choices = new Map<string, SettingSelectValue>();
  for (const { name = texts.presetUnnamed } of saved.models)
    choices.set(name, { label: name, icon: <HeartIcon /> });
  for (const { nameBuilder } of builtIn.values) {
    if (nameBuilder) choices.set(nameBuilder(englishTexts), { label: nameBuilder(texts) });
  }
  return choices;
}
