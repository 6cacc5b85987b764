/** Checks whether a message would cover only empty background of the current page. */

import { pageStack } from './page_handle';

/**
 * Returns the area that a short message would cover: below the top bar of a page, or above the tabs of the home page.
 * Must match `snack_bar.module.css`.
 */
function placeOfMessages(): DOMRect {
  const isHome = pageStack.top === undefined;
  const isLandscape = innerWidth > innerHeight;
  // On narrow screens the message is taller, because its button is below its text.
  const height = innerWidth < 800 ? 112 : 56;
  const aside = isHome && isLandscape ? 88 : 8;
  const top = isHome ? innerHeight - (isLandscape ? 8 : 64) - height : 72;
  return new DOMRect(aside, top, innerWidth - 2 * aside, height);
}

const steps = [0, 0.2, 0.4, 0.6, 0.8, 1];

export function isPlaceFree(): boolean {
  const place = placeOfMessages();
  const isFree = (across: number, down: number) =>
    isBackground(
      document.elementFromPoint(place.left + across * place.width, place.top + down * place.height),
      place,
    );
  return steps.every(down => steps.every(across => isFree(across, down)));
}

/** True if an element is the background of a page, without text or controls, and covers the whole area `place`. */
function isBackground(element: Element | null, place: DOMRect): boolean {
  // Guided tours and notices such as the streak are outside of the pages, and would cover the message.
  if (!element?.closest('[data-page]') || element.closest('button, a, input, svg, [role=button]'))
    return false;
  const { left, right, top, bottom } = element.getBoundingClientRect();
  const encloses = left <= place.left && right >= place.right && top <= place.top && bottom >= place.bottom;
  return encloses && ![...element.childNodes].some(({ nodeType }) => nodeType === Node.TEXT_NODE);
}
