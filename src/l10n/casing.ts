/** Casing as each language has it: a Turkish i keeps its dot, German nouns their capitals. */

import { languageTag } from './locale';

/** The text with its first letter in upper case. A tag that it starts with stays as it is. */
export function capitalize(text: string, localeName = 'en'): string {
  const start = text.startsWith('<') ? text.indexOf('>') + 1 : 0;
  if (text.startsWith('<') && start === 0) return text;
  const [first = ''] = text.slice(start);
  return (
    text.slice(0, start) + first.toLocaleUpperCase(languageTag(localeName)) + text.slice(start + first.length)
  );
}

/** A name as it stands inside a sentence. */
export function lowerCase(text: string, { localeName }: { localeName: string }): string {
  return localeName === 'de' ? text : text.toLocaleLowerCase(languageTag(localeName));
}

/** A title written small with a capital first letter. */
export function lowerThenCap(text: string, texts: { localeName: string }): string {
  return capitalize(lowerCase(text, texts), texts.localeName);
}
