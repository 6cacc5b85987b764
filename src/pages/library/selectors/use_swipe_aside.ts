import { type RefObject, useRef } from 'react';
import { animate, curves } from '../../../widgets/animation/motion';
import { useSidewaysDrag } from '../../../widgets/gestures/drag';

/** How much of its width a row is pushed aside until letting go counts. */
const THRESHOLD = 0.4;
/** Pixels a second; a flick this quick counts from any distance. */
const FLICK = 700;

/**
 * Lets the row in a frame be pushed aside to either side; the row always slides back, and calls back when it got far
 * enough.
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
    if (Math.abs(distance) > THRESHOLD * offsetWidth || Math.abs(velocity) > FLICK) onSwiped();
  };

  useSidewaysDrag(
    frame,
    enabled
      ? {
          start() {
            aside.current = 0;
            if (frame.current) frame.current.dataset.swiped = '';
          },
          move: push,
          end: letGo,
        }
      : undefined,
  );
  return frame;
}
