import { type PointerEvent, useRef } from 'react';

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
    const ended = drag.current;
    if (ended?.pointer !== event.pointerId) return;
    // The click that may follow must still know of the drag.
    setTimeout(() => {
      if (drag.current === ended) drag.current = undefined;
    });
  };

  return {
    onPointerDown(event: PointerEvent) {
      if (event.button !== 0 || (drag.current && !event.isPrimary)) return;
      drag.current = { pointer: event.pointerId, x: event.clientX, y: event.clientY, state: 'pressed' };
    },
    onPointerMove(event: PointerEvent) {
      const current = drag.current;
      if (current?.state !== 'pressed' || current.pointer !== event.pointerId) return;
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
    /** A mouse clicks at the end of a drag too: what was strummed must not be tapped as well. */
    onClickCapture(event: { stopPropagation(): void }) {
      if (drag.current?.state === 'dragged') event.stopPropagation();
    },
  };
}
