/** Whether a message would lie on nothing but the ground of a page. */

import { pageStack } from './page_handle';

/** As the style sheet of the messages places them: under the top bar of a page, or above the tabs of the home page. */
function placeOfMessages(): DOMRect {
  const isHome = pageStack.top === undefined;
  const isLying = innerWidth > innerHeight;
  // On narrow screens the button stands under the text.
  const height = innerWidth < 800 ? 112 : 56;
  const aside = isHome && isLying ? 88 : 8;
  const top = isHome ? innerHeight - (isLying ? 8 : 64) - height : 72;
  return new DOMRect(aside, top, innerWidth - 2 * aside, height);
}

const steps = [0, 0.2, 0.4, 0.6, 0.8, 1];

export function isPlaceFree(): boolean {
  const place = placeOfMessages();
  const isFree = (across: number, down: number) =>
    isGround(
      document.elementFromPoint(place.left + across * place.width, place.top + down * place.height),
      place,
    );
  return steps.every(down => steps.every(across => isFree(across, down)));
}

/** What reaches beyond the whole place and can neither be pressed nor read. */
function isGround(element: Element | null, place: DOMRect): boolean {
  if (!element || element.closest('button, a, input, svg, [role=button]')) return false;
  const { left, right, top, bottom } = element.getBoundingClientRect();
  const encloses = left <= place.left && right >= place.right && top <= place.top && bottom >= place.bottom;
  return encloses && ![...element.childNodes].some(({ nodeType }) => nodeType === Node.TEXT_NODE);
}
