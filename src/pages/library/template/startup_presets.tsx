import type { LibraryPreset } from '../../../backend/model/library_preset';
import type { PresetCollection } from '../../../backend/state/preset_collections';
import type { AppLocalizations } from '../../../l10n/app_localizations';
import { englishTexts } from '../../../l10n/texts';
import type { SettingSelectValue } from '../../../widgets/settings/setting_select';
import { HeartIcon } from '../selectors/heart_icons';
import { presetLabel } from '../selectors/preset_label';

/**
 * Returns the presets that the learner can choose as the startup preset of a library page. The keys are the names that
 * the setting stores. A saved preset and a built-in preset with the same name are a single option.
 */
export function startupPresets<P extends LibraryPreset<P>>(
  { saved, builtIn }: Pick<PresetCollection<P>, 'saved' | 'builtIn'>,
  texts: AppLocalizations,
): Map<string, SettingSelectValue> {
  const choices = new Map<string, SettingSelectValue>();
  for (const preset of saved.models) {
    choices.set(preset.name ?? texts.presetUnnamed, {
      label: presetLabel(preset, texts),
      icon: <HeartIcon />,
    });
  }
  for (const preset of builtIn.values)
    choices.set(presetLabel(preset, englishTexts), { label: presetLabel(preset, texts) });
  return choices;
}
