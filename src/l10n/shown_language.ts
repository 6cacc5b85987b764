/**
 * Current language of the app. After the learner chooses another language, the app changes only when all texts and
 * typefaces of that language are loaded, so that the language also works offline.
 */
import { atom, type ReadableAtom } from 'nanostores';
import { whenIdle } from '../platform/idle';
import { LOG } from '../platform/logger';
import { forgetFailures } from '../utils/load_once';
import { sampleOf } from './texts';
import { loadLessonTexts, loadTexts } from './use_texts';

export const shownLanguage = atom('en');

/** True while the chosen language can't be loaded. The app keeps trying. */
export const isLanguageMissing = atom(false);

interface Following {
  /** Loads the typefaces for a language. `sample` contains all letters that its texts use. */
  fetchTypefaces(language: string, sample: string): Promise<unknown>;
  /** Language of the previous run, used at the start if the chosen language can't be loaded. */
  lastShown: string;
  /** Maximum time in milliseconds that the first page waits for its texts. */
  timeout: number;
}

/** Keeps the app in the language of the setting `choice`. Resolves when the first page can be drawn. */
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
    const sample = await sampleOf(texts.localeName);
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
      LOG.warning(`Failed to load all of "${language}"`, failure);
      await waitForNetwork();
    }
  };
  // Waits until the first page is drawn, so that these downloads don't slow it down.
  whenIdle(() => choice.subscribe(language => void follow(language)));
}

/** Rejects after a timeout. On a very slow connection, the first page is then shown in English. */
const rejectAfter = (timeout: number) =>
  new Promise<never>((_, reject) =>
    setTimeout(() => reject(new Error(`No answer within ${timeout} ms`)), timeout),
  );

/** Waits until the device is online again, but at most 20 s, because browsers don't notice every lost connection. */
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
