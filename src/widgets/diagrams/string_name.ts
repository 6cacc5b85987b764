import type { AppLocalizations } from '../../l10n/app_localizations';

const names = [
  'enumEString',
  'enumAString',
  'enumDString',
  'enumGString',
  'enumBString',
  'enumHighEString',
] as const;

/** Returns the name of a string. The low E string is number 0. */
export const stringName = (texts: AppLocalizations, string: number): string =>
  texts[names[string] ?? 'enumEString'];
