import { type RefObject, useLayoutEffect } from 'react';

/**
 * Scales what a box marks with `data-fits` so that it fits into where it stands. Several get the same size, that of
 * the one which needs the most room. `most` bounds the growth.
 */
export function useFit(box: RefObject<HTMLElement | null>, most = 1): void {
  useLayoutEffect(() => {
    const element = box.current;
    if (!element) return;
    const fit = () => {
      const scales = Array.from(element.querySelectorAll<HTMLElement>('[data-fits]'), content => {
        const room = content.parentElement ?? element;
        const { paddingInline, paddingBlock } = getComputedStyle(room);
        return Math.min(
          (room.clientWidth - 2 * Number.parseFloat(paddingInline)) / content.offsetWidth,
          (room.clientHeight - 2 * Number.parseFloat(paddingBlock)) / content.offsetHeight,
        );
      });
      element.style.setProperty('--fit', `${Math.min(most, ...scales)}`);
    };
    const observer = new ResizeObserver(fit);
    observer.observe(element);
    for (const content of element.querySelectorAll('[data-fits]')) observer.observe(content);
    return () => observer.disconnect();
  }, [box, most]);
}
