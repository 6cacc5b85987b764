import { createContext, type ReactNode, Suspense, use, useDeferredValue } from 'react';
import { LOG } from '../platform/logger';
import type { AppLocalizations } from './app_localizations';
import type { LessonTexts } from './lesson_texts';
import { localeFromStr, resolveLocale } from './locale';
import { addLessonTexts, englishTexts, lookupAppLocalizations } from './texts';

const TextsContext = createContext(englishTexts);

/** The texts in the learner's language; outside a `TextsProvider` the English ones. */
export function useTexts(): AppLocalizations {
  return use(TextsContext);
}

/**
 * The same with the texts of lessons and quizzes. The page waits for them (`Suspense`) if they aren't there yet,
 * which they usually are.
 */
export function useLessonTexts(): LessonTexts {
  const texts = useTexts();
  return lessonTexts.get(texts) ?? use(lessonTextsFor(texts));
}

interface TextsProviderProps {
  /** A language code such as "de" or "zh_Hant". */
  language: string;
  children: ReactNode;
}

/**
 * Gives the pages in it their texts. While another language is being loaded, the pages stay as they are in the
 * former one; at the start nothing shows until the texts are there.
 */
export function TextsProvider(props: TextsProviderProps) {
  return (
    <Suspense>
      <LoadedTexts {...props} />
    </Suspense>
  );
}

function LoadedTexts({ language, children }: TextsProviderProps) {
  const shown = useDeferredValue(language);
  return <TextsContext value={loadedTexts.get(shown) ?? use(loadTexts(shown))}>{children}</TextsContext>;
}

const textRequests = new Map<string, Promise<AppLocalizations>>();
const loadedTexts = new Map<string, AppLocalizations>();

/** The same promise at every render, and a new one after a failure. */
export function loadTexts(language: string): Promise<AppLocalizations> {
  let request = textRequests.get(language);
  if (!request) {
    request = lookupAppLocalizations(resolveLocale(localeFromStr(language)));
    textRequests.set(language, request);
    request.then(
      texts => loadedTexts.set(language, texts),
      () => textRequests.delete(language),
    );
  }
  return request;
}

const lessonRequests = new Map<AppLocalizations, Promise<LessonTexts>>();
const lessonTexts = new Map<AppLocalizations, LessonTexts>();

/** The same promise at every render. The lesson is in English as long as its texts can't be had. */
function lessonTextsFor(texts: AppLocalizations): Promise<LessonTexts> {
  let request = lessonRequests.get(texts);
  if (!request) {
    request = loadLessonTexts(texts).catch(error => {
      LOG.warning(`Failed to load the lesson texts for "${texts.localeName}"`, error);
      return loadLessonTexts(englishTexts);
    });
    lessonRequests.set(texts, request);
  }
  return request;
}

export async function loadLessonTexts(texts: AppLocalizations): Promise<LessonTexts> {
  const loaded = await addLessonTexts(texts);
  const kept = lessonTexts.get(texts) ?? loaded;
  lessonTexts.set(texts, kept);
  return kept;
}
