/** Moves the focus to a page when it opens, and back to the previous page when it closes. */

/** For each page, the element that had the focus before the page opened, and its ancestors from the inside out. */
const origins = new WeakMap<Element, readonly HTMLElement[]>();

export function focusPage(page: HTMLElement): void {
  const opener = document.activeElement as HTMLElement;
  const pageBelow = opener.closest('[data-page]');
  // If the new page replaces the page below, the focus later returns to the element that opened the replaced page.
  const earlier = pageBelow && origins.get(pageBelow);
  origins.set(page, [opener, ...ancestorsInPage(opener), ...(earlier ?? [])]);
  page.focus({ preventScroll: true });
}

function ancestorsInPage({ parentElement: parent }: HTMLElement): HTMLElement[] {
  return parent?.closest('[data-page]') ? [parent, ...ancestorsInPage(parent)] : [];
}

/** Does nothing if the focus has already left the closed page. */
export function returnFocus(page: HTMLElement): void {
  const { activeElement } = document;
  if (activeElement !== document.body && !page.contains(activeElement)) return;
  const origin = origins.get(page)?.find(element => element.isConnected);
  origin?.focus({ preventScroll: true });
  // The opener no longer exists, for example because its text has changed. Focuses the nearest button instead.
  if (origin && document.activeElement !== origin)
    origin.querySelector<HTMLElement>('button:not([inert] *)')?.focus({ preventScroll: true });
}
