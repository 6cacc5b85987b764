import { languageTag } from './locale';

/** There, symbols such as "sus4" stay small too. */
const withoutCapitals = /^(ar|ja|ko|zh)/;

/** The text with its first letter in upper case, as its language has it. A tag that it starts with stays as it is. */
export function capitalize(text: string, localeName = 'en'): string {
  if (withoutCapitals.test(localeName)) return text;
  const start = text.startsWith('<') ? text.indexOf('>') + 1 : 0;
  if (text.startsWith('<') && start === 0) return text;
  const [first = ''] = text.slice(start);
  return (
    text.slice(0, start) + first.toLocaleUpperCase(languageTag(localeName)) + text.slice(start + first.length)
  );
}
