/**
 * Shows the first welcome page to a new learner while the app is still loading. The build puts this code into
 * index.html, together with the page's HTML in every language.
 */

import { currentLanguage, languageTag } from '../../../l10n/locale';
import { directionOf, savedLook } from '../../../theme/saved_look';
import { fetchFile } from './run_code';

export { fetchCode, runCode } from './run_code';

/** Maximum time in milliseconds for which the download of the app's code waits for the first paint. */
const MAX_PAINT_MS = 500;

/** Horizontal distance from which the movement of a finger counts as a swipe, in CSS pixels. */
const SWIPE_DISTANCE = 40;

export interface Welcome {
  readonly styles: string;
  /** HTML of the first welcome page in each language. The keys are language codes. */
  readonly html: Record<string, string>;
  /** File with the app's texts, by language. Undefined for English, whose texts are part of the app's code. */
  readonly texts: Record<string, string | undefined>;
}

/** Returns true if the learner seems to be new, because the browser has no data of an earlier visit. */
export function isNewLearner(): boolean {
  const look = savedLook();
  return !look || look.isNew === true;
}

/** Shows the welcome page. Resolves after the first paint, so that loading the app's code doesn't delay the paint. */
export async function showWelcome(read: () => Welcome): Promise<void> {
  const { styles, html, texts } = read();
  const wanted = savedLook()?.lang?.replace('-', '_') ?? currentLanguage();
  const language = wanted in html ? wanted : 'en';
  Object.assign(document.documentElement, { lang: languageTag(language), dir: directionOf(language) });

  const layer = document.createElement('div');
  layer.id = 'first-picture';
  // `innerHTML` is safe here, because the build has generated this HTML from the app's own code and texts.
  layer.innerHTML = `<style>${styles}</style>${html[language]}`;
  rememberPresses(layer, language);
  document.body.append(layer);
  await new Promise<void>(resolve => {
    new PerformanceObserver(() => resolve()).observe({ type: 'paint', buffered: true });
    // Also resolves without a paint, because browsers don't paint pages in background tabs.
    setTimeout(resolve, MAX_PAINT_MS);
  });
  if (texts[language]) fetchFile(texts[language]);
}

/**
 * Marks the last button that the learner pressed on the welcome page while the app was loading. When the app has
 * loaded, hand_over.ts clicks the same button in the app.
 */
function rememberPresses(layer: HTMLElement, language: string): void {
  const press = (button: Element | null | undefined) => {
    if (!button) return;
    for (const other of layer.querySelectorAll('[aria-busy]')) other.removeAttribute('aria-busy');
    button.setAttribute('aria-busy', 'true');
    layer.querySelector('[role=status] > *')?.removeAttribute('hidden');
  };
  layer.addEventListener('click', ({ target }) => press((target as Element).closest('button')));

  let start = { x: 0, y: 0 };
  layer.addEventListener('pointerdown', ({ clientX: x, clientY: y }) => {
    start = { x, y };
    // Stops hand_over.ts from removing the welcome page while a finger touches it.
    layer.dataset.touched = '';
  });
  for (const type of ['pointerup', 'pointercancel'])
    layer.addEventListener(type, () => delete layer.dataset.touched);
  layer.addEventListener('pointerup', ({ clientX }) => {
    const distance = directionOf(language) === 'rtl' ? clientX - start.x : start.x - clientX;
    // A swipe has the same effect as the last button, "Next".
    if (distance > SWIPE_DISTANCE) press([...layer.querySelectorAll('button')].at(-1));
  });
  // Prevents scrolling after a quick swipe. In Chromium, the next tap would only stop the scrolling.
  const preventFling = (event: TouchEvent) => {
    const [touch] = event.touches;
    if (!touch || !event.cancelable) return;
    if (Math.abs(touch.clientX - start.x) > Math.abs(touch.clientY - start.y)) event.preventDefault();
  };
  layer.addEventListener('touchmove', preventFling, { passive: false });
}
