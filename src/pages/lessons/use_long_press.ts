import { type MouseEvent, useRef } from 'react';
import { swallowClick } from '../../widgets/gestures/drag';

const LONG_MS = 500;
const CLICK_MS = 100;

/** The handlers of a button that does something else when it is held. */
export function useLongPress(onLongPress: (() => void) | undefined) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const release = () => clearTimeout(timer.current);
  return {
    onPointerDown() {
      release();
      if (!onLongPress) return;
      timer.current = setTimeout(() => {
        // Another button may have taken the place of this one when the finger is lifted.
        addEventListener('pointerup', () => swallowClick(CLICK_MS), { capture: true, once: true });
        onLongPress();
      }, LONG_MS);
    },
    onPointerUp: release,
    onPointerLeave: release,
    onPointerCancel: release,
    // The browser's own menu would take the finger over.
    onContextMenu: (event: MouseEvent) => event.preventDefault(),
  };
}
