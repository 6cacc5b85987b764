import type { AppLocalizations } from '../../l10n/app_localizations';

const inner = ['enumAString', 'enumDString', 'enumGString', 'enumBString'] as const;

/** The name of a string, counted from the low E string, which is 0. */
export const stringName = (texts: AppLocalizations, string: number): string =>
  texts[inner[string - 1] ?? 'enumEString'];
