import type { LibraryPreset } from '../../../backend/model/library_preset';
import type { AppLocalizations } from '../../../l10n/app_localizations';

/** Returns the displayed name of a preset: "Unnamed" if the learner saved the preset with a blank name. */
export function presetLabel<P extends LibraryPreset<P>>(
  { name, nameBuilder }: Pick<P, 'name' | 'nameBuilder'>,
  texts: AppLocalizations,
): string {
  return nameBuilder?.(texts) ?? (name?.trim() || texts.presetUnnamed);
}
