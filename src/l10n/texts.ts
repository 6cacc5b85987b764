/**
 * The catalogue of all texts that the learner reads. English is always at hand and stands in for whatever another
 * language lacks; every other language, and the texts of lessons and quizzes, are loaded when they are asked for.
 */
import { english, languages, lessons, type Messages } from 'virtual:texts';
import type { AppLocalizations } from './app_localizations';
import type { LessonTexts } from './lesson_texts';
import { currentCode, type Locale, supportedLanguages } from './locale';
import { type Argument, formatMessage, parseMessage } from './message';
import { argumentsOf } from './message_arguments';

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
  return { ...texts, ...readable<LessonTexts>(localeName, own?.default ?? {}, lessonEnglish?.default ?? {}) };
}

const folderOf = (localeName: string) => (localeName === 'zh_Hans' ? 'zh' : localeName);

export function createTexts(localeName: string, messages: Messages): AppLocalizations {
  return { ...readable<AppLocalizations>(localeName, messages, english), localeName };
}

/** Plain texts become plain members; a text with arguments becomes an operation, read when it is first used. */
function readable<Texts>(localeName: string, messages: Messages, english: Messages): Texts {
  const texts: Record<string, unknown> = { ...english, ...messages };
  for (const [key, englishText] of Object.entries(english)) {
    if (!englishText.includes('{')) continue;
    const language = key in messages ? localeName.replace('_', '-') : 'en';
    texts[key] = operation(key, englishText, String(texts[key]), language);
  }
  return texts as Texts;
}

function operation(key: string, englishText: string, text: string, language: string) {
  let read: { names: string[]; elements: ReturnType<typeof parseMessage> } | undefined;
  return (...values: Argument[]) => {
    read ??= { names: [...argumentsOf(key, englishText).keys()], elements: parseMessage(text) };
    const named = Object.fromEntries(read.names.map((name, i) => [name, values[i] ?? '']));
    return formatMessage(read.elements, named, language);
  };
}
