import type { AppLocalizations } from './app_localizations';
import type { Name } from './name';

/** A text of the catalogue that takes no arguments. */
export type TextKey<Texts = AppLocalizations> = {
  [Key in keyof Texts & string]: Texts[Key] extends string ? Key : never;
}[keyof Texts & string];

/** A text of the catalogue that a name is put into. */
export type FormatterKey<Texts = AppLocalizations> = {
  [Key in keyof Texts & string]: Texts[Key] extends (name: Name) => string ? Key : never;
}[keyof Texts & string];
