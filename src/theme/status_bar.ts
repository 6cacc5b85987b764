/** The device's status bar has the colour of the header below it, and the page's own where none is in view. */

import { type RefObject, useEffect } from 'react';
import { watchInView } from '../platform/in_view';
import { matchSystemBars } from '../platform/system_bars';

const inView = new Set<Element>();

/** A header says in `--bar` which colour it has. */
export function useStatusBarColour(header: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const element = header.current;
    if (!element) return;
    const stop = watchInView(element, isInView => {
      if (isInView) inView.add(element);
      else inView.delete(element);
      colourStatusBar();
    });
    return () => {
      stop();
      inView.delete(element);
      colourStatusBar();
    };
  }, [header]);
}

export function colourStatusBar(): void {
  // Pages that lie over others come later in the document.
  const header = [...document.querySelectorAll('header')].findLast(header => inView.has(header));
  const page = getComputedStyle(document.body).backgroundColor;
  matchSystemBars(header ? getComputedStyle(header).getPropertyValue('--bar') : page, page);
}
