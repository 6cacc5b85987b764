import type { LibraryPreset } from '../../../backend/model/library_preset';
import type { AppLocalizations } from '../../../l10n/app_localizations';

/** What a preset is called in lists. The learner may have saved it under a blank name. */
export function presetLabel<P extends LibraryPreset<P>>(
  { name, nameBuilder }: Pick<P, 'name' | 'nameBuilder'>,
  texts: AppLocalizations,
): string {
  return nameBuilder?.(texts) ?? (name?.trim() || texts.presetUnnamed);
}
