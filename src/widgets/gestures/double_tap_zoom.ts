/** Two taps within this time zoom the page on an iPhone. */
const DOUBLE_TAP_TIME = 350;

let lastEnd = Number.NEGATIVE_INFINITY;

/**
 * For the `touchend` of what is tapped in quick succession: keeps the page from zooming where `touch-action` doesn't.
 * The browser then makes no click of the second tap.
 */
export function preventDoubleTapZoom(
  event: Pick<Event, 'timeStamp' | 'cancelable' | 'preventDefault'>,
): void {
  // While a list scrolls there is nothing to prevent.
  if (event.timeStamp - lastEnd < DOUBLE_TAP_TIME && event.cancelable) event.preventDefault();
  lastEnd = event.timeStamp;
}
