import { languageTag } from './locale';

/** Languages without capital letters. Texts in these languages are never capitalised, not even "sus4". */
const withoutCapitals = /^(ar|ja|ko|zh)/;

/** Capitalises the first letter by the rules of the language, after an inline tag if there is one: "<b>i" → "<b>I". */
export function capitalize(text: string, localeName = 'en'): string {
  if (withoutCapitals.test(localeName)) return text;
  const start = text.startsWith('<') ? text.indexOf('>') + 1 : 0;
  if (text.startsWith('<') && start === 0) return text;
  const [first = ''] = text.slice(start);
  return (
    text.slice(0, start) + first.toLocaleUpperCase(languageTag(localeName)) + text.slice(start + first.length)
  );
}
