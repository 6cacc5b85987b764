/**
 * Current language of the app. When the learner chooses another language, the app first loads all of its texts and
 * typefaces, so that the language also works offline.
 */
import { atom, type ReadableAtom } from 'nanostores';
import { whenIdle } from '../platform/idle';
import { LOG } from '../platform/logger';
import { forgetFailures } from '../utils/load_once';
import { lettersOf } from './texts';
import { loadLessonTexts, loadTexts } from './use_texts';

export const shownLanguage = atom('en');

/** True while the texts or typefaces of the chosen language can't be loaded. The app keeps trying. */
export const isLanguageMissing = atom(false);

interface Following {
  /** Loads the typefaces for a language. `sample` contains all letters that occur in the language's texts. */
  fetchTypefaces(language: string, sample: string): Promise<unknown>;
  /** Language of the app's previous start. Used if the texts of the chosen language can't be loaded. */
  lastShown: string;
  /** Maximum time in milliseconds for which the first page waits for its texts. */
  timeout: number;
}

/**
 * Shows the app in the language of the setting `choice`, and follows its changes. Resolves when the first page can be
 * drawn.
 */
export async function followLanguage(
  choice: ReadableAtom<string>,
  { fetchTypefaces, lastShown, timeout }: Following,
): Promise<void> {
  for (const language of new Set([choice.get(), lastShown])) {
    try {
      await Promise.race([loadTexts(language), rejectAfter(timeout)]);
      shownLanguage.set(language);
      break;
    } catch (error) {
      LOG.warning(`Failed to load the texts for "${language}"`, error);
    }
  }

  const fetchAll = async (language: string) => {
    forgetFailures();
    const texts = await loadTexts(language);
    const sample = await lettersOf(texts.localeName);
    await Promise.all([loadLessonTexts(texts), fetchTypefaces(language, sample)]);
  };
  const follow = async (language: string) => {
    isLanguageMissing.set(false);
    while (choice.get() === language) {
      const failure = await fetchAll(language).then(
        () => undefined,
        error => error ?? 'unknown',
      );
      if (choice.get() !== language) return;
      isLanguageMissing.set(failure !== undefined);
      if (failure === undefined) return shownLanguage.set(language);
      LOG.warning(`Failed to load all texts and typefaces for "${language}"`, failure);
      await waitForNetwork();
    }
  };
  // Loads the other texts and the typefaces after the first page is drawn, so that they don't delay this page.
  whenIdle(() => choice.subscribe(language => void follow(language)));
}

/** Rejects after `timeout` milliseconds. On a very slow connection, the first page is then shown in English. */
const rejectAfter = (timeout: number) =>
  new Promise<never>((_, reject) =>
    setTimeout(() => reject(new Error(`Nothing was loaded within ${timeout} ms`)), timeout),
  );

/** Waits until the device is online again, but at most 20 seconds, because browsers don't always report this. */
const waitForNetwork = () =>
  new Promise<void>(resolve => {
    const go = () => {
      clearTimeout(timer);
      removeEventListener('online', go);
      resolve();
    };
    const timer = setTimeout(go, 20_000);
    addEventListener('online', go);
  });
