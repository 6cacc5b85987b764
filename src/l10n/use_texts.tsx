import { createContext, type ReactNode, Suspense, use, useDeferredValue, useEffect } from 'react';
import { whenIdle } from '../platform/idle';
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
  /** The value of the language setting, such as "de" or "zh_Hant". */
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
  const request = requestTexts(shown);
  const texts = request.texts ?? use(request.promise);
  // Whoever chooses the language again may have a network by then.
  useEffect(() => () => void (request.failed && requests.delete(shown)), [request, shown]);
  // Lessons then open at once, and offline. If it fails, the first lesson asks again.
  useEffect(() => whenIdle(() => void loadLessonTexts(texts).catch(() => {})), [texts]);
  return <TextsContext value={texts}>{children}</TextsContext>;
}

/** Before the first page is drawn: one that has to wait for its texts stays away 300 ms, however soon they come. */
export async function prepareTexts(language: string): Promise<void> {
  await requestTexts(language).promise;
}

interface TextsRequest {
  readonly promise: Promise<AppLocalizations>;
  /** As soon as they are there. */
  texts?: AppLocalizations;
  /** Then the English texts stand in. */
  failed?: boolean;
}

const requests = new Map<string, TextsRequest>();

/** The same request at every render. */
function requestTexts(language: string): TextsRequest {
  const known = requests.get(language);
  if (known) return known;
  const request: TextsRequest = {
    promise: lookupAppLocalizations(resolveLocale(localeFromStr(language)))
      .catch(error => {
        LOG.warning(`Failed to load the texts for "${language}"`, error);
        request.failed = true;
        return englishTexts;
      })
      .then(texts => {
        request.texts = texts;
        return texts;
      }),
  };
  requests.set(language, request);
  return request;
}

const lessonRequests = new Map<AppLocalizations, Promise<LessonTexts>>();
const lessonTexts = new Map<AppLocalizations, LessonTexts>();

/** The same promise at every render; the lesson is in English until the next start when its texts can't be had. */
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

async function loadLessonTexts(texts: AppLocalizations): Promise<LessonTexts> {
  const loaded = await addLessonTexts(texts);
  const kept = lessonTexts.get(texts) ?? loaded;
  lessonTexts.set(texts, kept);
  return kept;
}
