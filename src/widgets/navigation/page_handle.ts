import { createContext, use, useMemo } from 'react';
import { PageStack } from './page_stack';

export const pageStack = new PageStack();

export const PageIdContext = createContext<number | undefined>(undefined);

/** React context with the HTML element into which a dialog is rendered. */
export const PageLayerContext = createContext<HTMLElement | undefined>(undefined);

export interface PageHandle {
  /** Closes this page or dialog, even if other pages are open above it. A second call does nothing. */
  close(result?: unknown): void;
  /** Closes this page like the Back button, unless `useBackGuard` keeps the page open. */
  leave(): void;
  /** True while the page is open. Check this again after each `await`, because the learner may have left. */
  readonly isOpen: boolean;
  readonly isOnTop: boolean;
  /** Calls `action` once, as soon as this page is closed or another page opens in its place. */
  whenClosed(action: () => void): void;
}

/** Returns the page or dialog that contains the component. On the home page, its functions do nothing. */
export function usePage(): PageHandle {
  const id = use(PageIdContext);
  return useMemo(
    () => ({
      close: result => {
        if (id !== undefined) pageStack.close(id, result);
      },
      leave() {
        if (id !== undefined) pageStack.leave(id);
      },
      get isOpen() {
        return id === undefined || pageStack.isOpen(id);
      },
      get isOnTop() {
        return id === pageStack.top;
      },
      whenClosed(action) {
        if (id !== undefined) pageStack.whenClosed(id, action);
      },
    }),
    [id],
  );
}
