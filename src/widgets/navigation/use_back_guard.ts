import { use, useEffect, useRef } from 'react';
import { PageIdContext, pageStack } from './page_handle';

/**
 * Prevents the Back button and swipes from closing the page that contains the component. The Back button calls `onBack`
 * instead, which can close the page.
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
