import type { AppLocalizations } from '../../l10n/app_localizations';

const names = [
  'enumEString',
  'enumAString',
  'enumDString',
  'enumGString',
  'enumBString',
  'enumHighEString',
] as const;

/** The name of a string, counted from the lowest, which is 0. */
export const stringName = (texts: AppLocalizations, string: number): string =>
  texts[names[string] ?? 'enumEString'];
