import type { AppLocalizations } from './app_localizations';
import type { Name } from './name';

/** Key of a translated text without arguments. */
export type TextKey<Texts = AppLocalizations> = {
  [Key in keyof Texts & string]: Texts[Key] extends string ? Key : never;
}[keyof Texts & string];

/** Key of a translated text whose only argument is a name. */
export type FormatterKey<Texts = AppLocalizations> = {
  [Key in keyof Texts & string]: Texts[Key] extends (name: Name) => string ? Key : never;
}[keyof Texts & string];
