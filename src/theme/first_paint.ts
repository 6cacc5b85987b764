/**
 * The page's colours, language and reading direction, as attributes of the page itself. The script in index.html
 * sets them again from what is kept here before anything is drawn, so that a start never flashes.
 */

import { directionOf, keepLook } from './kept_look';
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
  keepLook({ mode, lang: page.lang, dir: page.dir });

  theme = isDark ? 'dark' : 'light';
  if (!page.dataset.theme || page.dataset.theme === theme || !document.startViewTransition) setTheme();
  // A transition that the next one cuts short fails, with nothing lost.
  else document.startViewTransition(setTheme).ready.catch(() => {});
}

let theme: 'dark' | 'light';

/** The browser calls this some time after the choice: by then there may have been another one. */
function setTheme(): void {
  document.documentElement.dataset.theme = theme;
  colourStatusBar();
}
