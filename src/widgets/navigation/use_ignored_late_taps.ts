import { useEffect, useLayoutEffect, useRef } from 'react';

/** Time after a page opens or closes in which a tap can still be the second tap of a double tap. */
const DOUBLE_TAP_MS = 450;
/** Taps that are less than this distance apart, in pixels, count as taps on the same place. */
const SAME_PLACE = 48;

/** True for a tap on a `BackButton`. Learners tap it several times to go back several pages. */
const isBack = ({ target }: MouseEvent) =>
  target instanceof Element && target.closest('[data-back]') !== null;

/**
 * Ignores taps that were meant for the page or dialog that was on top before: the second tap of a double tap, and taps
 * that a slow phone handles after the change. `top` is the id of the topmost page or dialog.
 */
export function useIgnoredLateTaps(top: number | undefined): void {
  const changedAt = useRef(Number.NEGATIVE_INFINITY);
  const former = useRef(top);
  useLayoutEffect(() => {
    if (former.current !== top) changedAt.current = performance.now();
    former.current = top;
  }, [top]);

  useEffect(() => {
    let last: MouseEvent | undefined;
    const ignoreLate = (event: MouseEvent) => {
      // Clicks from the keyboard and from screen readers have a `detail` of 0 and are never ignored.
      if (event.detail === 0) return;
      const isSecondTap =
        last &&
        last.timeStamp < changedAt.current &&
        !(isBack(last) && isBack(event)) &&
        Math.hypot(event.clientX - last.clientX, event.clientY - last.clientY) < SAME_PLACE;
      if (event.timeStamp - changedAt.current >= (isSecondTap ? DOUBLE_TAP_MS : 0)) {
        last = event;
        return;
      }
      event.preventDefault();
      event.stopPropagation();
    };
    addEventListener('click', ignoreLate, { capture: true });
    return () => removeEventListener('click', ignoreLate, { capture: true });
  }, []);
}
