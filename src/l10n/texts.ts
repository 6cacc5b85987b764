/**
 * The catalogue of all texts that the learner reads. English is always at hand and stands in for whatever another
 * language lacks; every other language, and the texts of lessons and quizzes, are loaded when they are asked for.
 */
import { english, languages, lessons, type Texts } from 'virtual:texts';
import type { AppLocalizations } from './app_localizations';
import { capitalize } from './casing';
import type { LessonTexts } from './lesson_texts';
import { currentCode, folderOf, type Locale, languageTag, supportedLanguages } from './locale';
import { formatMessage } from './message';
import { type Name, standingAlone } from './name';
import { isolateLines, isolateSymbols } from './typeset';

/** The English texts, for tests and for pages outside a `TextsProvider`. */
export const englishTexts = createTexts('en', english);

/** Whether there are texts in a locale's language, whatever its script and country. */
export function isSupported(locale: Locale): boolean {
  const language = currentCode(locale.language);
  return supportedLanguages.some(name => name.split('_')[0] === language);
}

/** The texts of a locale. Its country doesn't matter; its script does for Chinese. */
export async function lookupAppLocalizations(locale: Locale): Promise<AppLocalizations> {
  if (!isSupported(locale)) {
    const name = [locale.language, locale.script, locale.country].filter(Boolean).join('_');
    throw new Error(
      `AppLocalizations.delegate failed to load unsupported locale "${name}". ` +
        'Please report this to the makers of the tool that generated the catalogue.',
    );
  }
  const code = currentCode(locale.language);
  const isScripted = code === 'zh' && (locale.script === 'Hans' || locale.script === 'Hant');
  const localeName = isScripted ? `zh_${locale.script}` : code;
  const messages = await languages[folderOf(localeName)]?.();
  return createTexts(localeName, messages?.default ?? {});
}

/** A catalogue with the texts of lessons and quizzes besides its own. */
export async function addLessonTexts(texts: AppLocalizations): Promise<LessonTexts> {
  const [lessonEnglish, own] = await Promise.all([lessons.en?.(), lessons[folderOf(texts.localeName)]?.()]);
  return catalogue(own?.default ?? {}, lessonEnglish?.default ?? {}, texts, texts) as LessonTexts;
}

export function createTexts(localeName: string, texts: Texts): AppLocalizations {
  const inSentence = (key: string) => {
    const text = texts[key] ?? english[key];
    return typeof text === 'object' && 'small' in text ? text.small : `${text}`;
  };
  return catalogue(texts, english, { localeName, inSentence });
}

/** All letters of a language's texts, and other signs. */
export async function sampleOf(localeName: string): Promise<string> {
  const messages = await languages[folderOf(localeName)]?.();
  return JSON.stringify(messages?.default ?? {});
}

/**
 * Texts with arguments become operations, and names get the capital that they have standing alone. What the language
 * lacks is English, its plural forms too. Each is made when it is first read: a page shows a few of a thousand. `names`
 * is the catalogue that names are looked up in, if not this one, and `more` is what it holds besides.
 */
function catalogue(
  texts: Texts,
  english: Texts,
  more: Pick<AppLocalizations, 'localeName' | 'inSentence'>,
  names?: AppLocalizations,
): AppLocalizations {
  const { localeName } = more;
  const argument = (value: string | number | Name) =>
    typeof value === 'object' && 'inSentence' in value
      ? { small: value.inSentence(names ?? all), capital: standingAlone(value, names ?? all) }
      : value;
  const member = (key: string) => {
    const text = texts[key] ?? english[key];
    if (text === undefined) return more[key as keyof typeof more];
    const language = key in texts ? languageTag(localeName) : 'en';
    const finished = (text: string) =>
      localeName !== 'ar' ? text : language === 'ar' ? isolateSymbols(text) : isolateLines(text);
    if (typeof text === 'string') return finished(text);
    if ('small' in text) return finished(capitalize(text.small, language));
    return (...values: (string | number | Name)[]) =>
      finished(formatMessage(text, values.map(argument), language));
  };
  const made: Record<string, unknown> = {};
  const read = (key: string) => {
    if (!(key in made)) made[key] = member(key);
    return made[key];
  };
  const all = new Proxy(made, {
    get: (_, key) => read(key as string),
    ownKeys: () => [...new Set([more, english, texts].flatMap(Object.keys))],
    getOwnPropertyDescriptor(_, key) {
      read(key as string);
      return Object.getOwnPropertyDescriptor(made, key);
    },
  }) as unknown as AppLocalizations;
  return all;
}
