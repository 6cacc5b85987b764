import { type PointerEvent, useRef } from 'react';
import { swallowClick } from '../navigation/back_swipe';

/** How far a pointer moves before it drags instead of tapping. */
const slop = 10;

interface Drag {
  pointer: number;
  x: number;
  y: number;
  state: 'pressed' | 'dragged' | 'spent';
}

/**
 * Handlers that report the first movement of every sideways drag and leave all else (taps, scrolling, what
 * lies beneath) alone. A drag that starts up or down stays unheard until the finger is lifted.
 */
export function useSidewaysDrag(onDrag: (delta: number) => void) {
  const drag = useRef<Drag>(undefined);

  const end = (event: PointerEvent) => {
    if (drag.current?.pointer !== event.pointerId) return;
    if (drag.current.state === 'dragged') swallowClick();
    drag.current = undefined;
  };

  return {
    onPointerDown(event: PointerEvent) {
      if (event.button !== 0 || (drag.current && !event.isPrimary)) return;
      drag.current = { pointer: event.pointerId, x: event.clientX, y: event.clientY, state: 'pressed' };
    },
    onPointerMove(event: PointerEvent) {
      const current = drag.current;
      if (current?.state !== 'pressed' || current.pointer !== event.pointerId) return;
      if (event.buttons === 0) {
        // The mouse was let go somewhere else.
        drag.current = undefined;
        return;
      }
      const across = event.clientX - current.x;
      const along = event.clientY - current.y;
      if (Math.hypot(across, along) < slop) return;
      if (Math.abs(across) <= Math.abs(along)) {
        current.state = 'spent';
        return;
      }
      current.state = 'dragged';
      onDrag(across);
    },
    onPointerUp: end,
    onPointerCancel: end,
  };
}
