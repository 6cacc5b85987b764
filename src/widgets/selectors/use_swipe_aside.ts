import { type PointerEvent, useRef } from 'react';
import { animate, curves } from '../animation/motion';
import { swallowClick } from '../navigation/back_swipe';

const SLOP = 10;
/** How much of its width a row is pushed aside until letting go counts. */
const THRESHOLD = 0.4;
/** Pixels a millisecond; a flick this quick counts from any distance. */
const FLICK = 0.7;

/** Lets its row be pushed aside to either side; the row always slides back, and calls back when it got far enough. */
export function useSwipeAside(onSwiped: () => void) {
  const drag = useRef<{ x: number; y: number; time: number; going: boolean }>(undefined);

  const end = (event: PointerEvent<HTMLElement>) => {
    const { current } = drag;
    drag.current = undefined;
    if (!current?.going) return;
    const frame = event.currentTarget;
    const row = frame.lastElementChild as HTMLElement;
    const distance = event.clientX - current.x;
    row.style.translate = '';
    const back = animate(row, [{ translate: `${distance}px` }, { translate: '0px' }], {
      duration: 200,
      easing: curves.easeOut,
    });
    const rest = () => delete frame.dataset.swiped;
    if (back) back.onfinish = rest;
    else rest();
    swallowClick();
    if (event.type === 'pointercancel') return;
    const quick = Math.abs(distance) > FLICK * (event.timeStamp - current.time);
    if (Math.abs(distance) > THRESHOLD * frame.offsetWidth || quick) onSwiped();
  };

  return {
    onPointerDown(event: PointerEvent<HTMLElement>) {
      if (event.button !== 0 || !event.isPrimary) return;
      drag.current = { x: event.clientX, y: event.clientY, time: event.timeStamp, going: false };
    },
    onPointerMove(event: PointerEvent<HTMLElement>) {
      const { current } = drag;
      if (!current) return;
      const frame = event.currentTarget;
      const across = event.clientX - current.x;
      if (!current.going) {
        const along = Math.abs(event.clientY - current.y);
        if (Math.max(Math.abs(across), along) < SLOP) return;
        if (along >= Math.abs(across)) {
          drag.current = undefined;
          return;
        }
        current.going = true;
        frame.setPointerCapture(event.pointerId);
        frame.dataset.swiped = '';
      }
      (frame.lastElementChild as HTMLElement).style.translate = `${across}px`;
    },
    onPointerUp: end,
    onPointerCancel: end,
  };
}
