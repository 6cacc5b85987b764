import { createContext, type ReactNode, Suspense, use, useDeferredValue } from 'react';
import { LOG } from '../platform/logger';
import { loadOnce } from '../utils/load_once';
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
 * The texts in the learner's language, including those of lessons and quizzes. Suspends the component while these are
 * loading, but they are usually loaded soon after the start.
 */
export function useLessonTexts(): LessonTexts {
  return use(lessonTextsFor(useTexts()));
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
  const texts = use(loadTexts(useDeferredValue(language)));
  return <TextsContext value={texts}>{children}</TextsContext>;
}

/** Loads the texts of a language, without those of lessons and quizzes. */
export const loadTexts = loadOnce((language: string) =>
  lookupAppLocalizations(resolveLocale(localeFromStr(language))),
);

const requestLessonTexts = loadOnce(addLessonTexts);
const shownLessonTexts = new Map<AppLocalizations, Promise<LessonTexts>>();

/** Lessons are in English while their texts in the learner's language fail to load. */
function lessonTextsFor(texts: AppLocalizations): Promise<LessonTexts> {
  let request = shownLessonTexts.get(texts);
  if (!request) {
    request = requestLessonTexts(texts).catch(error => {
      LOG.warning(`Failed to load the lesson texts for "${texts.localeName}"`, error);
      return requestLessonTexts(englishTexts);
    });
    shownLessonTexts.set(texts, request);
  }
  return request;
}

/** Loads the texts of lessons and quizzes. They also replace English texts that are shown after a failure. */
export async function loadLessonTexts(texts: AppLocalizations): Promise<void> {
  const request = requestLessonTexts(texts);
  await request;
  shownLessonTexts.set(texts, request);
}
