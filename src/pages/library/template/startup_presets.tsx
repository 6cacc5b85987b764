import type { LibraryPreset } from '../../../backend/model/library_preset';
import type { PresetCollection } from '../../../backend/state/preset_collections';
import type { AppLocalizations } from '../../../l10n/app_localizations';
import type { SettingSelectValue } from '../../../widgets/settings/setting_select';
import { HeartIcon } from '../selectors/heart_icons';
import { presetLabel } from '../selectors/preset_label';

/**
 * Returns the presets that the learner can choose as the startup preset of a library page. The keys are the texts that
 * the setting stores. A saved preset and a built-in preset with the same name are a single option.
 */
export function startupPresets<P extends LibraryPreset<P>>(
  presets: PresetCollection<P>,
  texts: AppLocalizations,
): Map<string, SettingSelectValue> {
  const choices = new Map<string, SettingSelectValue>();
  for (const preset of presets.saved.models)
    choices.set(presets.keyOf(preset), { label: presetLabel(preset, texts), icon: <HeartIcon /> });
  for (const preset of presets.builtIn.values)
    choices.set(presets.keyOf(preset), { label: presetLabel(preset, texts) });
  return choices;
}
