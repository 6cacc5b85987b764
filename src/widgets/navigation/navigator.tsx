/**
 * Opens and closes pages and dialogs. What is open lies on one stack; the browser's and the device's back close
 * the topmost of it, and at the home page leave the app.
 *
 * A page fills the screen and scrolls by itself, in a part of it that has `overflow: auto`. Dragging it sideways
 * closes it, except where something has a sideways drag of its own, which `useDrag` gives it, or a `touch-action` of
 * `none` or `pan-y`.
 */

import { useStore } from '@nanostores/react';
import { type ReactElement, type ReactNode, useEffect } from 'react';
import { followBackButton } from '../../platform/back_button';
import { isInShell } from '../../platform/shell';
import { Overlays } from '../alerts/overlays';
import { ButtonNames } from '../buttons/button_names';
import { recogniseDrags } from '../gestures/drag';
import { scrollByDragging } from '../gestures/drag_scroll';
import { tapWithEveryFinger } from '../gestures/finger_taps';
import { scrollByKeys } from '../gestures/scroll_by_keys';
import { tapWhileCoasting } from '../gestures/taps_while_coasting';
import { HistoryMirror } from './history_mirror';
import { pageStack } from './page_handle';
import { DialogLayer, HomeLayer, PageLayer } from './page_layer';
import type { OpenOptions, RouteKind } from './page_stack';
import { RoutedPage, type RouteName, type RouteProps, type Routes, RoutesContext } from './routes';
import { removeSnackBar, SnackBars } from './snack_bar';

export { type PageHandle, usePage } from './page_handle';
export type { RouteKind } from './page_stack';

/**
 * Opens a page over everything else. The promise brings what the page was closed with, or undefined when the
 * learner went back. What lies under the page keeps its state, but a message over it goes.
 */
export function openPage<R>(
  page: ReactElement,
  kind: RouteKind = 'swipe',
  options?: OpenOptions,
): Promise<R | undefined> {
  removeSnackBar();
  return pageStack.open(page, kind, options) as Promise<R | undefined>;
}

/** Closes the topmost page and opens another in its place, so that going back leads past it. */
function replacePage<R>(page: ReactElement, kind: RouteKind = 'swipe'): Promise<R | undefined> {
  removeSnackBar();
  return pageStack.open(page, kind, { replaces: 'top' }) as Promise<R | undefined>;
}

/** Brings the learner back to the home page, whatever is open. */
export const closeAllPages = () => pageStack.closeAll();

/** Opens the page of that name. */
export function openRoute<K extends RouteName>(name: K, props: RouteProps[K]): void {
  openPage(<RoutedPage name={name} props={props} />);
}

/** Opens the page of that name in the place of the topmost one. */
export function replaceRoute<K extends RouteName>(name: K, props: RouteProps[K]): void {
  replacePage(<RoutedPage name={name} props={props} />);
}

/**
 * Opens a dialog or menu. The element draws itself with `PageDialog`, or spreads `useModalProps()` on another
 * modal component of Material UI, so that back, a tap outside and `close` all end it the same way.
 */
export function openDialog<R>(dialog: ReactElement): Promise<R | undefined> {
  return pageStack.open(dialog, 'dialog') as Promise<R | undefined>;
}

/** Waits until the learner is back from the pages and dialogs that they opened. */
export const whenReturned = () => pageStack.whenReturned();

/** Waits until the pages that come or leave have arrived. */
export const whenSettled = () => pageStack.whenSettled();

/** Draws the home page and everything that is open over it. */
export function Navigator({ home, routes }: { home: ReactNode; routes: Routes }) {
  const entries = useStore(pageStack.entries);
  useEffect(followBack, []);
  useEffect(() => scrollByDragging(document.body), []);
  useEffect(scrollByKeys, []);
  useEffect(recogniseDrags, []);
  useEffect(tapWithEveryFinger, []);
  useEffect(tapWhileCoasting, []);

  const isPage = (index: number) => entries[index]?.kind !== 'dialog';
  const covering = entries.findLastIndex((entry, index) => isPage(index) && entry.settled);
  const topPage = entries.findLastIndex((entry, index) => isPage(index) && entry.status === 'open');
  return (
    <RoutesContext value={routes}>
      <HomeLayer hidden={covering >= 0} blocked={topPage >= 0}>
        {home}
      </HomeLayer>
      {entries.map((entry, index) =>
        entry.kind === 'dialog' ? (
          <DialogLayer key={entry.id} entry={entry} hidden={index < covering} />
        ) : (
          <PageLayer key={entry.id} entry={entry} hidden={index < covering} blocked={index < topPage} />
        ),
      )}
      <SnackBars aboveTabs={topPage < 0} />
      <Overlays />
      <ButtonNames />
    </RoutesContext>
  );
}

let mirror: HistoryMirror | undefined;

/** In the shell there is only the device's back button; a browser's back goes through its history. */
const followBack = () => (isInShell() ? followBackButton(goBack) : followHistory());

function goBack(): boolean {
  const isOpen = pageStack.top !== undefined;
  pageStack.back();
  return isOpen;
}

function followHistory() {
  history.scrollRestoration = 'manual';
  // One for the whole run, as each leads back past the pages of the run before: React does this twice in development.
  mirror ??= new HistoryMirror(history, event =>
    // Some browsers have already moved the page away themselves.
    pageStack.back({ instantly: event.hasUAVisualTransition }),
  );
  const arrived = (event: PopStateEvent) => mirror?.arrived(event);
  window.addEventListener('popstate', arrived);
  pageStack.onDepth = depth => mirror?.follow(depth);
  return () => {
    window.removeEventListener('popstate', arrived);
    pageStack.onDepth = () => {};
  };
}
