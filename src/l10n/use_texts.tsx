import { createContext, type ReactNode, Suspense, use, useDeferredValue } from 'react';
import { LOG } from '../platform/logger';
import { loadOnce } from '../utils/load_once';
import type { AppLocalizations } from './app_localizations';
import type { LessonTexts } from './lesson_texts';
import { localeFromStr, resolveLocale } from './locale';
import { addLessonTexts, englishTexts, lookupAppLocalizations } from './texts';

const TextsContext = createContext(englishTexts);

/** Returns the texts in the learner's language. Without a `TextsProvider`, returns the English texts. */
export function useTexts(): AppLocalizations {
  return use(TextsContext);
}

/**
 * Returns the texts in the learner's language, including the texts of lessons and quizzes. Suspends the component until
 * they are loaded, which usually happens soon after the start of the app.
 */
export function useLessonTexts(): LessonTexts {
  const texts = useTexts();
  return use(translatedLessonTexts.get(texts) ?? requestLessonTextsOrEnglish(texts));
}

interface TextsProviderProps {
  /** Language code such as "de" or "zh_Hant". */
  language: string;
  children: ReactNode;
}

/**
 * Provides the translated texts for its children. While another language is loading, the children keep the previous
 * language. At the start of the app, shows nothing until the texts are loaded.
 */
export function TextsProvider(props: TextsProviderProps) {
  return (
    <Suspense>
      <LoadedTexts {...props} />
    </Suspense>
  );
}

function LoadedTexts({ language, children }: TextsProviderProps) {
  const texts = use(loadTexts(useDeferredValue(language)));
  return <TextsContext value={texts}>{children}</TextsContext>;
}

/** Loads the texts of a language, except those of lessons and quizzes. */
export const loadTexts = loadOnce((language: string) =>
  lookupAppLocalizations(resolveLocale(localeFromStr(language))),
);

const requestLessonTexts = loadOnce(addLessonTexts);

/** Loads the texts of lessons and quizzes, in English if those in the learner's language can't be loaded. */
const requestLessonTextsOrEnglish = loadOnce((texts: AppLocalizations) =>
  requestLessonTexts(texts).catch(error => {
    LOG.warning(`Failed to load the lesson texts for "${texts.localeName}"`, error);
    return requestLessonTexts(englishTexts);
  }),
);

/** Translated lesson texts that `loadLessonTexts` has loaded. Until then, the app shows the English texts. */
const translatedLessonTexts = new Map<AppLocalizations, Promise<LessonTexts>>();

/**
 * Loads the translated texts of lessons and quizzes. If an earlier download failed, the app shows English texts until
 * this function succeeds.
 */
export async function loadLessonTexts(texts: AppLocalizations): Promise<void> {
  const request = requestLessonTexts(texts);
  await request;
  translatedLessonTexts.set(texts, request);
}
