/** Dates as the learner's language writes them, with the decimal digits that all numbers have here. */

import type { AppLocalizations } from './app_localizations';
import { capitalize } from './casing';
import { languageTag } from './locale';

export const dateFormat = ({ localeName }: AppLocalizations, options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(languageTag(localeName), { ...options, numberingSystem: 'latn' });

/** "March 2025", as a heading. */
export const monthTitle = (date: Date, texts: AppLocalizations) =>
  capitalize(dateFormat(texts, { year: 'numeric', month: 'long' }).format(date), texts.localeName);
