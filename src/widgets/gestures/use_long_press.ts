import { type MouseEvent, useRef } from 'react';

const LONG_MS = 500;

/** The handlers of a button that does something else when it is held. */
export function useLongPress(onPress: () => void, onLongPress: (() => void) | undefined) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const wasLong = useRef(false);
  const release = () => clearTimeout(timer.current);
  return {
    onPointerDown() {
      release();
      wasLong.current = false;
      if (!onLongPress) return;
      timer.current = setTimeout(() => {
        wasLong.current = true;
        onLongPress();
      }, LONG_MS);
    },
    onPointerUp: release,
    onPointerLeave: release,
    onPointerCancel: release,
    onClick() {
      if (!wasLong.current) onPress();
      wasLong.current = false;
    },
    // The browser's own menu would take the finger over.
    onContextMenu: (event: MouseEvent) => event.preventDefault(),
  };
}
