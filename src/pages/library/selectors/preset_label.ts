import type { LibraryPreset } from '../../../backend/model/library_preset';
import type { AppLocalizations } from '../../../l10n/app_localizations';

/** Returns the displayed name of a preset. A preset with a blank name is displayed as "Unnamed". */
export function presetLabel<P extends LibraryPreset<P>>(
  { name, nameBuilder }: Pick<P, 'name' | 'nameBuilder'>,
  texts: AppLocalizations,
): string {
  return nameBuilder?.(texts) ?? (name?.trim() || texts.presetUnnamed);
}
