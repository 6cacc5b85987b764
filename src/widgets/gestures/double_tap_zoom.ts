/** Maximum time between the two taps of a double tap on an iPhone. */
const DOUBLE_TAP_MS = 350;

let lastEnd = Number.NEGATIVE_INFINITY;

/**
 * `touchend` handler that prevents the browser from zooming the page after a double tap. Needed for elements that are
 * tapped quickly, such as fretboards, in browsers that ignore `touch-action`. The second tap sends no `click` event.
 */
export function preventDoubleTapZoom(
  event: Pick<Event, 'timeStamp' | 'cancelable' | 'preventDefault'>,
): void {
  // Prevents zooming after a double tap. Touches that scroll a list can't be cancelled, but they never zoom.
  if (event.timeStamp - lastEnd < DOUBLE_TAP_MS && event.cancelable) event.preventDefault();
  lastEnd = event.timeStamp;
}
