/** Maximum distance in pixels that a finger may move during a tap. A longer movement is a drag. */
export const TAP_SLOP = 12;
/** Maximum duration of a tap. A finger that stays on the screen for longer probably holds the phone. */
export const MAX_TAP_MS = 2000;

interface Tap {
  readonly target: Element;
  /** `timeStamp` of the event that ended the tap. */
  readonly timeStamp: number;
  readonly x: number;
  readonly y: number;
}

/**
 * Sends the events `mousedown`, `mouseup` and `click` for a tap that the browser ignores. Does nothing if a page or
 * dialog has covered the tapped element since the finger touched the screen.
 */
export function emulateTap({ target, timeStamp, x, y }: Tap): void {
  if (isCovered(target, x, y) || target.closest(':disabled')) return;
  const send = (type: 'mousedown' | 'mouseup' | 'click') => {
    const event = new MouseEvent(type, {
      bubbles: true,
      cancelable: true,
      composed: true,
      detail: 1,
      view: window,
      clientX: x,
      clientY: y,
    });
    // A slow phone handles taps later than they happen. The time of the tap is needed to recognise double taps.
    return target.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: timeStamp }));
  };
  if (send('mousedown')) focusAround(target);
  send('mouseup');
  send('click');
}

function isCovered(target: Element, x: number, y: number): boolean {
  const top = document.elementFromPoint(x, y);
  return !(top && (top.contains(target) || target.contains(top)));
}

/** Focuses the innermost focusable element that contains the tapped element, as browsers do on `mousedown`. */
function focusAround(target: Element): void {
  target
    .closest<HTMLElement>('a, button, input, select, textarea, [tabindex]')
    ?.focus({ preventScroll: true, focusVisible: false });
}
