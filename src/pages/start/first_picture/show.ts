/**
 * Shows the welcome to a newcomer while the app is still loading. The build puts this code into index.html, together
 * with the HTML of the welcome in every language.
 */

import { currentLanguage, languageTag } from '../../../l10n/locale';
import { directionOf, savedLook } from '../../../theme/saved_look';
import { fetchCode, runCode } from './run_code';

export { fetchCode, runCode };

/** Longest time that the download of the app's code waits for the first paint, in milliseconds. */
const MAX_PAINT_MS = 500;

/** Distance from which a horizontal movement of a finger counts as a swipe, in CSS pixels. */
const SWIPE_DISTANCE = 40;

export interface Welcome {
  readonly styles: string;
  /** HTML of the welcome by language. */
  readonly pictures: Record<string, string>;
  /** File with the app's texts for each language. Undefined for English, whose texts are part of the app's code. */
  readonly texts: Record<string, string | undefined>;
}

/** Returns whether the app will start with the welcome, as far as the browser remembers. */
export function isExpected(): boolean {
  const look = savedLook();
  return !look || look.isNew === true;
}

/** Shows the welcome. The promise resolves once it is painted, so that the app's code doesn't delay the first paint. */
export async function showWelcome(read: () => Welcome): Promise<void> {
  const { styles, pictures, texts } = read();
  const wanted = savedLook()?.lang?.replace('-', '_') ?? currentLanguage();
  const language = wanted in pictures ? wanted : 'en';
  Object.assign(document.documentElement, { lang: languageTag(language), dir: directionOf(language) });

  const layer = document.createElement('div');
  layer.id = 'first-picture';
  // `innerHTML` is safe here, because the build has generated this HTML from the app's own code and texts.
  layer.innerHTML = `<style>${styles}</style>${pictures[language]}`;
  rememberPresses(layer, language);
  document.body.append(layer);
  await new Promise<void>(resolve => {
    new PerformanceObserver(() => resolve()).observe({ type: 'paint', buffered: true });
    // Also resolves without a paint, because browsers don't paint pages in background tabs.
    setTimeout(resolve, MAX_PAINT_MS);
  });
  if (texts[language]) fetchCode([texts[language]]);
}

/** Marks the button that was pressed last: hand_over.ts clicks the app's own button once the app is running. */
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
    // Keeps hand_over.ts from removing the welcome under the finger.
    layer.dataset.touched = '';
  });
  for (const type of ['pointerup', 'pointercancel'])
    layer.addEventListener(type, () => delete layer.dataset.touched);
  layer.addEventListener('pointerup', ({ clientX }) => {
    const distance = directionOf(language) === 'rtl' ? clientX - start.x : start.x - clientX;
    // A swipe does the same as the last button of the page, "Next".
    if (distance > SWIPE_DISTANCE) press([...layer.querySelectorAll('button')].at(-1));
  });
  // Without this, a quick swipe makes Chromium scroll, and the next tap would only stop the scrolling.
  const preventFling = (event: TouchEvent) => {
    const [touch] = event.touches;
    if (!touch || !event.cancelable) return;
    if (Math.abs(touch.clientX - start.x) > Math.abs(touch.clientY - start.y)) event.preventDefault();
  };
  layer.addEventListener('touchmove', preventFling, { passive: false });
}
