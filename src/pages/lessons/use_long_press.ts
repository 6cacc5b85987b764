import { type MouseEvent, useRef } from 'react';
import { swallowClick } from '../../widgets/gestures/drag';

const LONG_PRESS_MS = 500;
/** Maximum time between lifting the finger and the browser's click event. */
const CLICK_DELAY_MS = 100;

/** Returns the event handlers for a button that has a second action on a long press. */
export function useLongPress(onLongPress: (() => void) | undefined) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const release = () => clearTimeout(timer.current);
  return {
    onPointerDown() {
      release();
      if (!onLongPress) return;
      timer.current = setTimeout(() => {
        // Ignores the click after the long press. It could hit another button that has replaced this one.
        addEventListener('pointerup', () => swallowClick(CLICK_DELAY_MS), { capture: true, once: true });
        onLongPress();
      }, LONG_PRESS_MS);
    },
    onPointerUp: release,
    onPointerLeave: release,
    onPointerCancel: release,
    // The browser's context menu would interrupt the long press.
    onContextMenu: (event: MouseEvent) => event.preventDefault(),
  };
}
