/** Maximum time between two taps that make an iPhone zoom the page, in milliseconds. */
const DOUBLE_TAP_TIME = 350;

let lastEnd = Number.NEGATIVE_INFINITY;

/**
 * Prevents the browser from zooming the page after a double tap. Use it as the `touchend` handler of elements that are
 * tapped quickly, such as fretboards, for browsers that ignore `touch-action`. The second tap then sends no `click`
 * event.
 */
export function preventDoubleTapZoom(
  event: Pick<Event, 'timeStamp' | 'cancelable' | 'preventDefault'>,
): void {
  // Touches that scroll a list can't be cancelled, and don't zoom.
  if (event.timeStamp - lastEnd < DOUBLE_TAP_TIME && event.cancelable) event.preventDefault();
  lastEnd = event.timeStamp;
}
