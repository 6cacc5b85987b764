import { use, useEffect, useRef } from 'react';
import { listenToLifecycle } from '../../platform/lifecycle';
import { PageIdContext, pageStack } from '../../widgets/navigation/page_handle';

/**
 * Calls `onLeave` when the learner closes the page or switches to another app, because the system may end this app in
 * the background.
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
