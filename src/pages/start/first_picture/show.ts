/**
 * Shows a newcomer the welcome before the app is there. The build puts this into index.html, with the welcome drawn in
 * every language.
 */

import { currentLanguage, languageTag } from '../../../l10n/locale';
import { directionOf, keptLook } from '../../../theme/kept_look';

/** How long the app waits for the picture, in milliseconds. */
const PATIENCE = 500;

/** In CSS pixels. */
const SWIPE = 40;

export interface Welcome {
  readonly styles: string;
  /** How it looks in each language. */
  readonly pictures: Record<string, string>;
  /** The files that the app will ask for next in each language but English, whose texts are in its code. */
  readonly texts: Record<string, string | undefined>;
}

/** Whether the app will begin with the welcome, as far as the browser remembers. */
export function isExpected(): boolean {
  const look = keptLook();
  return !look || look.isNew === true;
}

/** The promise ends when there is something to read: then the app's code may be fetched. */
export async function showWelcome(read: () => Welcome): Promise<void> {
  const { styles, pictures, texts } = read();
  const wanted = keptLook()?.lang?.replace('-', '_') ?? currentLanguage();
  const language = wanted in pictures ? wanted : 'en';
  Object.assign(document.documentElement, { lang: languageTag(language), dir: directionOf(language) });

  const layer = document.createElement('div');
  layer.id = 'first-picture';
  // Both were made by the build, from the app's own texts.
  layer.innerHTML = `<style>${styles}</style>${pictures[language]}`;
  // The app answers when it is there: see hand_over.ts.
  const press = (button: Element | null | undefined) => {
    if (!button) return;
    for (const other of layer.querySelectorAll('[aria-busy]')) other.removeAttribute('aria-busy');
    button.setAttribute('aria-busy', 'true');
  };
  layer.addEventListener('click', ({ target }) => press((target as Element).closest('button')));
  // A swipe does what the last button does: it leads on.
  let start = 0;
  layer.addEventListener('pointerdown', ({ clientX }) => {
    start = clientX;
  });
  layer.addEventListener('pointerup', ({ clientX }) => {
    const distance = directionOf(language) === 'rtl' ? clientX - start : start - clientX;
    if (distance > SWIPE) press([...layer.querySelectorAll('button')].at(-1));
  });
  document.body.append(layer);
  await new Promise<void>(resolve => {
    new PerformanceObserver(() => resolve()).observe({ type: 'paint', buffered: true });
    // Nothing is painted as long as the page isn't in view.
    setTimeout(resolve, PATIENCE);
  });
  if (texts[language]) fetchCode([texts[language]]);
}

/** Fetches code that is about to run. */
export function fetchCode(files: readonly string[]): void {
  for (const href of files) {
    const link = Object.assign(document.createElement('link'), {
      rel: 'modulepreload',
      crossOrigin: '',
      href,
    });
    document.head.append(link);
  }
}

/** Runs it file by file, so that the page answers in between. */
export async function runCode(files: readonly string[]): Promise<void> {
  for (const file of files) {
    await import(/* @vite-ignore */ file);
    await new Promise(resolve => setTimeout(resolve));
  }
}
