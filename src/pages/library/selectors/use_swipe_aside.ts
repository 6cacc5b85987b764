import { type RefObject, useRef } from 'react';
import { animate, curves } from '../../../widgets/animation/motion';
import { useSidewaysDrag } from '../../../widgets/gestures/drag';

/** Distance that a slow swipe needs to select a menu row, as a fraction of the row's width. */
const MIN_SWIPE_DISTANCE = 0.4;
/** Speed from which even a short swipe selects a menu row, in pixels per second. */
const FLICK_VELOCITY = 700;

/** Drag handler for disabled rows. Without a handler, Chromium would ignore a tap right after a swipe on the row. */
const ignoreSwipe = { start() {} };

/**
 * Lets a learner swipe a menu row to the left or right, and calls `onSwiped` if the swipe was long or fast enough. The
 * row then slides back. Attach the returned ref to the element around the row.
 */
export function useSwipeAside(onSwiped: () => void, enabled: boolean): RefObject<HTMLDivElement | null> {
  const frame = useRef<HTMLDivElement>(null);
  const aside = useRef(0);

  const push = (distance: number) => {
    aside.current += distance;
    const row = frame.current?.lastElementChild as HTMLElement;
    row.style.translate = `${aside.current}px`;
  };
  const letGo = (velocity: number) => {
    const distance = aside.current;
    const { dataset, offsetWidth, lastElementChild: row } = frame.current as HTMLDivElement;
    (row as HTMLElement).style.translate = '';
    const back = animate(row as HTMLElement, [{ translate: `${distance}px` }, { translate: '0px' }], {
      duration: 200,
      easing: curves.easeOut,
    });
    const rest = () => delete dataset.swiped;
    if (back) back.onfinish = rest;
    else rest();
    if (Math.abs(distance) > MIN_SWIPE_DISTANCE * offsetWidth || Math.abs(velocity) > FLICK_VELOCITY)
      onSwiped();
  };

  useSidewaysDrag(
    frame,
    enabled
      ? {
          start({ isPrimary }) {
            // Ignores a second finger, because a pinch would change the selection.
            if (!isPrimary) return false;
            aside.current = 0;
            if (frame.current) frame.current.dataset.swiped = '';
          },
          move: push,
          end: letGo,
        }
      : ignoreSwipe,
  );
  return frame;
}
