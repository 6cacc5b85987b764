/**
 * Sets theme, language and reading direction as attributes of the `<html>` element, and saves them. At the next start,
 * a script in index.html restores them before the first paint, so that the page doesn't flash in other colours.
 */

import { directionOf, saveLook } from './saved_look';
import { colourStatusBar } from './status_bar';

export interface Look {
  readonly mode: string;
  readonly isDark: boolean;
  readonly language: string;
}

export function applyLook({ mode, isDark, language }: Look): void {
  const page = document.documentElement;
  page.lang = language.replace('_', '-');
  page.dir = directionOf(language);
  saveLook({ mode, lang: page.lang, dir: page.dir });

  theme = isDark ? 'dark' : 'light';
  if (!page.dataset.theme || page.dataset.theme === theme || !document.startViewTransition) setTheme();
  // Ignores the error that occurs when another transition interrupts this transition.
  else document.startViewTransition(setTheme).ready.catch(() => {});
}

let theme: 'dark' | 'light';

/** Applies the latest theme, because the learner may change the theme before the browser calls this function. */
function setTheme(): void {
  document.documentElement.dataset.theme = theme;
  colourStatusBar();
}
