import { createContext, use, useMemo } from 'react';
import { PageStack } from './page_stack';

export const pageStack = new PageStack();

export const PageIdContext = createContext<number | undefined>(undefined);

/** The element that a dialog is drawn in, under everything that is opened after it. */
export const PageLayerContext = createContext<HTMLElement | undefined>(undefined);

export interface PageHandle {
  /** Closes this very page or dialog. Closing it twice does nothing. */
  close(result?: unknown): void;
  /** Goes back from this page as the device's back does: a guarded page decides itself. */
  leave(): void;
  /** Read it from the handle after waiting for something: the page may have been closed meanwhile. */
  readonly isOpen: boolean;
  readonly isOnTop: boolean;
}

/** The page or dialog that the component stands in. The home page stays open and can't be closed. */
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
    }),
    [id],
  );
}
