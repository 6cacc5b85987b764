/**
 * The language that the app is shown in. It follows the learner's choice once all of the chosen language is there: a
 * language that is shown is whole without a network too.
 */
import { atom, type ReadableAtom } from 'nanostores';
import { whenIdle } from '../platform/idle';
import { LOG } from '../platform/logger';
import { forgetFailures } from '../utils/load_once';
import { sampleOf } from './texts';
import { loadLessonTexts, loadTexts } from './use_texts';

export const shownLanguage = atom('en');

/** Whether the chosen language can't be had at the moment. It is asked for again until it comes. */
export const isLanguageMissing = atom(false);

interface Following {
  /** Fetches the typefaces that a language needs. The sample has all its letters. */
  fetchTypefaces(language: string, sample: string): Promise<unknown>;
  /** Where the chosen language is missing at the start. */
  lastShown: string;
  /** How long the first picture waits for it, in milliseconds. */
  patience: number;
}

/** Shows the chosen language from now on. The promise ends when the first picture can be drawn. */
export async function followLanguage(
  choice: ReadableAtom<string>,
  { fetchTypefaces, lastShown, patience }: Following,
): Promise<void> {
  for (const language of new Set([choice.get(), lastShown])) {
    try {
      await Promise.race([loadTexts(language), tooLate(patience)]);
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
      await nextChance();
    }
  };
  // The first picture has the line for itself.
  whenIdle(() => choice.subscribe(language => void follow(language)));
}

/** On a line that hangs, the first picture is in English, and the chosen language follows when it is there. */
const tooLate = (patience: number) =>
  new Promise<never>((_, reject) =>
    setTimeout(() => reject(new Error(`Nothing came for ${patience} ms`)), patience),
  );

/** When the device finds a network, or after a while: not every line that fails is reported as one. */
const nextChance = () =>
  new Promise<void>(resolve => {
    const go = () => {
      clearTimeout(timer);
      removeEventListener('online', go);
      resolve();
    };
    const timer = setTimeout(go, 20_000);
    addEventListener('online', go);
  });
