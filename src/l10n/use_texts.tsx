import { createContext, type ReactNode, Suspense, use, useDeferredValue } from 'react';
import { LOG } from '../platform/logger';
import type { AppLocalizations } from './app_localizations';
import { localeFromStr, resolveLocale } from './locale';
import { englishTexts, lookupAppLocalizations } from './texts';

const TextsContext = createContext(englishTexts);

/** The texts in the learner's language; outside a `TextsProvider` the English ones. */
export function useTexts(): AppLocalizations {
  return use(TextsContext);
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
  const texts = use(textsFor(useDeferredValue(language)));
  return <TextsContext value={texts}>{children}</TextsContext>;
}

const requests = new Map<string, Promise<AppLocalizations>>();

/** The same promise at every render; English until the next start when the texts can't be had. */
function textsFor(language: string): Promise<AppLocalizations> {
  let request = requests.get(language);
  if (!request) {
    request = lookupAppLocalizations(resolveLocale(localeFromStr(language))).catch(error => {
      LOG.warning(`Failed to load the texts for "${language}"`, error);
      return englishTexts;
    });
    requests.set(language, request);
  }
  return request;
}
