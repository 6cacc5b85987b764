import { animateScroll } from '../animation/animate_scroll';
import { scrollersAround } from '../layout/scrollers_around';

const LINE = 40;
const SCROLL_MS = 150;

/** Elements that handle arrow keys and other scrolling keys themselves. */
const usesKeys = 'input, textarea, select, [role=slider], [role=menu], [role=listbox], [role=dialog]';
const pressed = 'button, a, [role=button]';

/** Distance in pixels that a view scrolls when a key of the keyboard is pressed. */
const distances: Readonly<Record<string, (view: Element, back: boolean) => number>> = {
  ArrowDown: () => LINE,
  ArrowUp: () => -LINE,
  PageDown: view => view.clientHeight - LINE,
  PageUp: view => LINE - view.clientHeight,
  ' ': (view, back) => (view.clientHeight - LINE) * (back ? -1 : 1),
  End: view => view.scrollHeight,
  Home: view => -view.scrollHeight,
};

/** True if a view scrolls page by page. Arrow keys would stop such a view between two pages. */
const isPaged = (view: Element) => getComputedStyle(view).scrollSnapType !== 'none';

/**
 * Lets arrow keys, Page Up, Page Down and similar keys scroll the page. Without this function, the keys only work while
 * the focus is inside the scrolling view.
 */
export function scrollByKeys(): () => void {
  const scroll = (event: KeyboardEvent) => {
    const { key, target } = event;
    const distance = distances[key];
    if (!distance || event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey) return;
    if (!(target instanceof Element) || target.closest(key === ' ' ? `${usesKeys}, ${pressed}` : usesKeys))
      return;
    const middle = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    const [view] = middle ? scrollersAround(middle) : [];
    if (!view || isPaged(view) || scrollersAround(target).length > 0) return;
    event.preventDefault();
    const goal = view.scrollTop + distance(view, event.shiftKey);
    animateScroll(view, Math.max(0, Math.min(goal, view.scrollHeight - view.clientHeight)), SCROLL_MS);
  };
  addEventListener('keydown', scroll);
  return () => removeEventListener('keydown', scroll);
}
