/**
 * The catalogue of all texts that the learner reads. English is always at hand and stands in for whatever another
 * language lacks; every other language, and the texts of lessons and quizzes, are loaded when they are asked for.
 */
import { english, languages, lessons, type Texts } from 'virtual:texts';
import type { AppLocalizations } from './app_localizations';
import type { LessonTexts } from './lesson_texts';
import { currentCode, folderOf, type Locale, languageTag, supportedLanguages } from './locale';
import { type Argument, formatMessage, type Message } from './message';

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
  const { localeName } = texts;
  const [lessonEnglish, own] = await Promise.all([lessons.en?.(), lessons[folderOf(localeName)]?.()]);
  return { ...texts, ...callable<LessonTexts>(localeName, own?.default ?? {}, lessonEnglish?.default ?? {}) };
}

export function createTexts(localeName: string, texts: Texts): AppLocalizations {
  return { ...callable<AppLocalizations>(localeName, texts, english), localeName };
}

/** Texts with arguments become operations. What the language lacks is English, its plural forms too. */
function callable<Catalogue>(localeName: string, texts: Texts, english: Texts): Catalogue {
  const members: Record<string, unknown> = { ...english, ...texts };
  for (const [key, text] of Object.entries(members)) {
    if (typeof text === 'string') continue;
    const language = key in texts ? languageTag(localeName) : 'en';
    members[key] = (...values: Argument[]) => formatMessage(text as Message, values, language);
  }
  return members as Catalogue;
}
