/**
 * Opens and closes pages and dialogs. What is open lies on one stack; the browser's and the device's back close
 * the topmost of it, and at the home page leave the app.
 */

import { useStore } from '@nanostores/react';
import { createContext, type ReactElement, type ReactNode, use, useMemo } from 'react';
import { PageStack, type RouteKind } from './page_stack';

export type { RouteKind } from './page_stack';

export const pageStack = new PageStack();

/**
 * Opens a page over everything else. The promise brings what the page was closed with, or undefined when the
 * learner went back. A page fills the screen and scrolls by itself; what lies under it keeps its state.
 */
export function openPage<R>(page: ReactElement, kind: RouteKind = 'swipe'): Promise<R | undefined> {
  return pageStack.open(page, kind) as Promise<R | undefined>;
}

/**
 * Opens a dialog or menu. The element draws itself with `PageDialog`, or spreads `useModalProps()` on another
 * modal component of Material UI, so that back, a tap outside and `close` all end it the same way.
 */
export function openDialog<R>(dialog: ReactElement): Promise<R | undefined> {
  return pageStack.open(dialog, 'dialog') as Promise<R | undefined>;
}

/** Closes the topmost page or dialog. */
export function closePage(result?: unknown): void {
  pageStack.closeTop(result);
}

/** Closes the topmost page and opens another in its place, so that going back leads past it. */
export function replacePage<R>(page: ReactElement, kind: RouteKind = 'swipe'): Promise<R | undefined> {
  return pageStack.open(page, kind, { replaceTop: true }) as Promise<R | undefined>;
}

export interface PageHandle {
  /** Closes this very page or dialog. Closing it twice does nothing. */
  close(result?: unknown): void;
  /** Read it from the handle after waiting for something: the page may have been closed meanwhile. */
  readonly isOpen: boolean;
}

export const PageIdContext = createContext<number | undefined>(undefined);
/** The element that a page or dialog is drawn in, for what must lie over it alone. */
export const PageLayerContext = createContext<HTMLElement | undefined>(undefined);

/** The page or dialog that the component stands in. The home page stays open and can't be closed. */
export function usePage(): PageHandle {
  const id = use(PageIdContext);
  return useMemo(
    () => ({
      close: result => {
        if (id !== undefined) pageStack.close(id, result);
      },
      get isOpen() {
        return id === undefined || pageStack.isOpen(id);
      },
    }),
    [id],
  );
}

export function Navigator({ home }: { home: ReactNode }) {
  const entries = useStore(pageStack.entries);
  return (
    <>
      {home}
      {entries.map(entry => (
        <PageIdContext key={entry.id} value={entry.id}>
          {entry.element}
        </PageIdContext>
      ))}
    </>
  );
}
