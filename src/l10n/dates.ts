/** Date formats in the learner's language. Arabic dates also use the digits 0 to 9. */

import type { AppLocalizations } from './app_localizations';
import { capitalize } from './casing';
import { languageTag } from './locale';

/**
 * Creates a format for local dates and times. `Intl.DateTimeFormat` keeps the time zone in which it was created, even
 * if the learner travels to another one. To avoid this, the format uses UTC, and `format` adds the current offset.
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

/** Formats a month as a heading: "March 2025". */
export const monthTitle = (date: Date, texts: AppLocalizations) =>
  capitalize(dateFormat(texts, { year: 'numeric', month: 'long' }).format(date), texts.localeName);
