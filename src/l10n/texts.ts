/**
 * All translated texts. The English texts are part of the app's code and replace missing translations. The texts of
 * other languages, and those of lessons and quizzes, are loaded when they are needed.
 */
import { english, languages, lessons, type Texts } from 'virtual:texts';
import type { AppLocalizations } from './app_localizations';
import { capitalize } from './casing';
import type { LessonTexts } from './lesson_texts';
import { currentCode, folderOf, type Locale, languageTag, supportedLanguages } from './locale';
import { formatMessage } from './message';
import { capitalizedName, type Name } from './name';
import { isolateLines, isolateSymbols } from './typeset';

/** English texts, for tests and for components without a `TextsProvider`. */
export const englishTexts = createTexts('en', english);

/** Returns whether the app supports the locale's language. Ignores the script and the country. */
export function isSupported(locale: Locale): boolean {
  const language = currentCode(locale.language);
  return supportedLanguages.some(name => name.split('_')[0] === language);
}

/** Loads the texts for the language of a locale. Chinese has two versions: simplified and traditional. */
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

/** Loads the texts of lessons and quizzes, and returns them together with the given texts. */
export async function addLessonTexts(texts: AppLocalizations): Promise<LessonTexts> {
  const [lessonEnglish, own] = await Promise.all([lessons.en?.(), lessons[folderOf(texts.localeName)]?.()]);
  return buildTexts(own?.default ?? {}, lessonEnglish?.default ?? {}, texts, texts) as LessonTexts;
}

export function createTexts(localeName: string, texts: Texts): AppLocalizations {
  const inSentence = (key: string) => {
    const text = texts[key] ?? english[key];
    return typeof text === 'object' && 'small' in text ? text.small : `${text}`;
  };
  return buildTexts(texts, english, { localeName, inSentence });
}

/** Returns a string that contains all letters of a language's texts. */
export async function lettersOf(localeName: string): Promise<string> {
  const messages = await languages[folderOf(localeName)]?.();
  return JSON.stringify(messages?.default ?? {});
}

/**
 * Builds the object from which components read translated texts. Texts with arguments become methods. Names of chords,
 * scales and intervals start with a capital letter. English texts replace missing translations. Each text is created
 * when it is first read, because a page uses only a few of the thousands of texts.
 */
function buildTexts(
  texts: Texts,
  english: Texts,
  /** Members to add to the returned object, besides the translated texts. */
  more: Pick<AppLocalizations, 'localeName' | 'inSentence'>,
  /** Translated names of chords, scales and intervals. Default: the names in `texts`. */
  names?: AppLocalizations,
): AppLocalizations {
  const { localeName } = more;
  const argument = (value: string | number | Name) =>
    typeof value === 'object' && 'inSentence' in value
      ? { small: value.inSentence(names ?? all), capital: capitalizedName(value, names ?? all) }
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
