/** Dates as the learner's language writes them, with the decimal digits that all numbers have here. */

import type { AppLocalizations } from './app_localizations';
import { capitalize } from './casing';
import { languageTag } from './locale';

/**
 * Writes what the device's clock and calendar show. The browser's own formats keep the time zone in which they were
 * made, so they are told the time as if it were London's.
 */
export function dateFormat({ localeName }: AppLocalizations, options: Intl.DateTimeFormatOptions) {
  const format = new Intl.DateTimeFormat(languageTag(localeName), {
    ...options,
    numberingSystem: 'latn',
    timeZone: 'UTC',
  });
  return {
    format: (time: Date | number) => format.format(+time - new Date(time).getTimezoneOffset() * 60_000),
  };
}

/** "March 2025", as a heading. */
export const monthTitle = (date: Date, texts: AppLocalizations) =>
  capitalize(dateFormat(texts, { year: 'numeric', month: 'long' }).format(date), texts.localeName);
