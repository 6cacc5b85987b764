/** Gives the device's status bar the colour of the visible header, or of the page if no header is visible. */

import { type RefObject, useEffect } from 'react';
import { watchInView } from '../platform/in_view';
import { matchSystemBars } from '../platform/system_bars';

const inView = new Set<Element>();

/** Gives the phone's status bar the colour of a page's header. The header must set the CSS variable `--bar`. */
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
  // Uses the last visible header in the document, because it belongs to the topmost page.
  const header = [...document.querySelectorAll('header')].findLast(header => inView.has(header));
  const page = getComputedStyle(document.body).backgroundColor;
  matchSystemBars(header ? getComputedStyle(header).getPropertyValue('--bar') : page, page);
}
