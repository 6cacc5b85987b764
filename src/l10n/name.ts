import type { AppLocalizations } from './app_localizations';
import { capitalize } from './casing';
import type { TextKey } from './text_key';

/**
 * Object with a translated name, such as a chord type, a scale or an interval. Translated texts receive the object
 * itself as an argument, and insert its name with or without a capital letter.
 */
export interface Name {
  /** Returns the name as it is written inside a sentence: "major pentatonic", "Dorian", "große Terz". */
  inSentence(texts: AppLocalizations): string;
}

/** Creates a `Name` from the key of a translated text. */
export const nameOf = (key: TextKey): Name => ({ inSentence: texts => texts.inSentence(key) });

/** Returns the name with a capital letter, for lists, titles and answers. */
export const capitalizedName = (name: Name, texts: AppLocalizations): string =>
  capitalize(name.inSentence(texts), texts.localeName);
