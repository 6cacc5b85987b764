import { type MouseEvent, type PointerEvent, useRef } from 'react';
import { ignoreClickOfPress } from '../../widgets/gestures/drag';

const LONG_PRESS_MS = 500;

/** Returns the event handlers for a button with a second action after a long press. */
export function useLongPress(onLongPress: (() => void) | undefined) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const release = () => clearTimeout(timer.current);
  return {
    onPointerDown({ pointerId }: PointerEvent) {
      release();
      if (!onLongPress) return;
      timer.current = setTimeout(() => {
        const released = new AbortController();
        // Ignores the click at the end of a long press: there may now be a different button under the finger.
        const ignoreClick = (lifted: { pointerId: number }) => {
          if (lifted.pointerId !== pointerId) return;
          released.abort();
          ignoreClickOfPress();
        };
        for (const type of ['pointerup', 'pointercancel'] as const)
          addEventListener(type, ignoreClick, { capture: true, signal: released.signal });
        onLongPress();
      }, LONG_PRESS_MS);
    },
    onPointerUp: release,
    onPointerLeave: release,
    onPointerCancel: release,
    // Prevents the browser's context menu, which would interrupt the long press.
    onContextMenu: (event: MouseEvent) => event.preventDefault(),
  };
}
