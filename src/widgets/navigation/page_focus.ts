/** Moves the focus to a page when it opens, and back to the previous page when it closes. */
import { focusHeading } from './use_heading_focus';

interface Origin {
  /** The element that had the focus before the page opened, followed by its parent, the parent's parent, and so on. */
  readonly elements: readonly HTMLElement[];
  /** Whether the browser outlined the focused element. Browsers do so after the Tab key, but not after a tap. */
  readonly focusVisible: boolean;
}

const origins = new WeakMap<Element, Origin>();

export function focusPage(page: HTMLElement): void {
  const opener = document.activeElement as HTMLElement;
  const pageBelow = opener.closest('[data-page]');
  // If the new page replaces the page below, the focus later returns to the element that opened the replaced page.
  const earlier = pageBelow && origins.get(pageBelow);
  origins.set(page, {
    elements: [opener, ...ancestorsInPage(opener), ...(earlier?.elements ?? [])],
    focusVisible: opener.matches(':focus-visible'),
  });
  page.focus({ preventScroll: true });
}

function ancestorsInPage({ parentElement: parent }: HTMLElement): HTMLElement[] {
  return parent?.closest('[data-page]') ? [parent, ...ancestorsInPage(parent)] : [];
}

/** Does nothing if the focus has already left the closed page. */
export function returnFocus(page: HTMLElement): void {
  const { activeElement } = document;
  if (activeElement !== document.body && !page.contains(activeElement)) return;
  const { elements, focusVisible } = origins.get(page) ?? {};
  const origin = elements?.find(element => element.isConnected && element !== document.body);
  if (!origin) {
    // The app has opened the page by itself, for example the setup wizard.
    focusHome();
    return;
  }
  // Without `focusVisible`, the browser would outline a tapped button if the learner has typed text in the closed page.
  const options = { preventScroll: true, focusVisible };
  origin.focus(options);
  // The opener no longer exists, for example because its text has changed. Focuses the nearest button instead.
  if (document.activeElement !== origin)
    origin.querySelector<HTMLElement>('button:not([inert] *)')?.focus(options);
}

/** Moves the focus to the title of the selected tab. The titles of other tabs are hidden and can't get the focus. */
function focusHome(): void {
  for (const title of document.querySelectorAll<HTMLElement>('[data-page=home] h1')) focusHeading(title);
}
