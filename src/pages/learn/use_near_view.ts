import { type RefObject, startTransition, useEffect, useState } from 'react';

/** Whether something has ever been near what a scrolling view shows. */
export function useNearView(element: RefObject<Element | null>, view: RefObject<Element | null>): boolean {
  const [near, setNear] = useState(false);
  useEffect(() => {
    if (near || !element.current) return;
    const observer = new IntersectionObserver(
      ([entry]) => entry?.isIntersecting && startTransition(() => setNear(true)),
      { root: view.current, rootMargin: '100%' },
    );
    observer.observe(element.current);
    return () => observer.disconnect();
  }, [near, element, view]);
  return near;
}
