import { type RefObject, useLayoutEffect } from 'react';

/**
 * Sets the CSS variable `--fit` of `box` to the largest scale at which all elements with the attribute `data-fits` fit
 * into their parent elements. The scale is at most `maxScale`.
 */
export function useFit(box: RefObject<HTMLElement | null>, maxScale = 1): void {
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
      element.style.setProperty('--fit', `${Math.min(maxScale, ...scales)}`);
    };
    const observer = new ResizeObserver(fit);
    observer.observe(element);
    for (const content of element.querySelectorAll('[data-fits]')) observer.observe(content);
    return () => observer.disconnect();
  }, [box, maxScale]);
}
