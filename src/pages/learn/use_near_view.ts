import { type RefObject, startTransition, useEffect, useState } from 'react';
import { watchInView } from '../../platform/in_view';

/** Returns true as soon as an element is in or near the visible part of the page. */
export function useNearView(element: RefObject<Element | null>, view: RefObject<Element | null>): boolean {
  const [near, setNear] = useState(false);
  useEffect(() => {
    if (near || !element.current) return;
    return watchInView(element.current, isNear => isNear && startTransition(() => setNear(true)), {
      root: view.current,
      rootMargin: '100%',
    });
  }, [near, element, view]);
  return near;
}
