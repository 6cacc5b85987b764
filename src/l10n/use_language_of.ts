import { englishTexts } from './texts';
import { useTexts } from './use_texts';

let english: ReadonlySet<unknown> | undefined;

/** For `lang`, where capitals follow it: what a text is in that stands in for one that the page's language lacks. */
export function useLanguageOf(text: string): 'en' | undefined {
  const { localeName } = useTexts();
  if (localeName === 'en') return undefined;
  english ??= new Set(Object.values(englishTexts));
  return english.has(text) ? 'en' : undefined;
}
