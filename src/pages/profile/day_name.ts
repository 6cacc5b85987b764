import type { AppLocalizations } from '../../l10n/app_localizations';

/** Returns the name of a day for screen readers: "Friday, January 1, 2027: 2 activities". */
export function dayName(
  date: string,
  activityCount: number,
  isRestDay: boolean,
  texts: AppLocalizations,
): string {
  if (activityCount > 0) return texts.labelAndValue(date, texts.pageActivityCount(activityCount));
  return isRestDay ? texts.labelAndValue(date, texts.pageActivityRest) : date;
}
