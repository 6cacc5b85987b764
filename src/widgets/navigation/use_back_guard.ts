import { use, useEffect, useRef } from 'react';
import { PageIdContext, pageStack } from './page_handle';

/**
 * Keeps going back from closing the page that the component stands in, and swipes too: the handler is called
 * instead, and closes the page itself when it wants to.
 */
export function useBackGuard(onBack: () => void): void {
  const id = use(PageIdContext);
  const handler = useRef(onBack);
  useEffect(() => {
    handler.current = onBack;
  });
  useEffect(() => {
    if (id === undefined) return;
    pageStack.setGuard(id, () => handler.current());
    return () => pageStack.setGuard(id, undefined);
  }, [id]);
}
