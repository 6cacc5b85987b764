import { use, useEffect, useRef } from 'react';
import { listenToLifecycle } from '../../platform/lifecycle';
import { PageIdContext, pageStack } from '../../widgets/navigation/page_handle';

/**
 * Runs when the learner leaves the page that the component stands in, or the app while the page is open: it may never
 * come back from there.
 */
export function useLeaving(onLeave: () => void): void {
  const id = use(PageIdContext);
  const handler = useRef(onLeave);
  useEffect(() => {
    handler.current = onLeave;
  });
  useEffect(() => {
    if (id === undefined) return;
    const leave = () => handler.current();
    const stopListening = listenToLifecycle({ paused: leave });
    pageStack.whenClosed(id, leave);
    return stopListening;
  }, [id]);
}
