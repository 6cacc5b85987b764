import type { AppLocalizations } from './app_localizations';
import { capitalize } from './casing';
import type { TextKey } from './text_key';

/**
 * What texts call by its name: a chord type, a scale, an interval, an inversion, a position. Texts take the thing
 * itself and write its name as their sentence needs it.
 */
export interface Name {
  /** "major pentatonic", "Dorian", "große Terz". */
  inSentence(texts: AppLocalizations): string;
}

/** A name of the catalogue that nothing else goes by. */
export const nameOf = (key: TextKey): Name => ({ inSentence: texts => texts.inSentence(key) });

/** The name as it stands by itself, in lists, titles and answers. */
export const standingAlone = (name: Name, texts: AppLocalizations): string =>
  capitalize(name.inSentence(texts), texts.localeName);
