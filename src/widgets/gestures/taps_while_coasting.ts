import { emulateTap, TAP_SLOP } from './emulated_tap';

interface Touched {
  readonly target: Element;
  readonly x: number;
  readonly y: number;
}

/**
 * Makes buttons beside a list react to taps while the list is still scrolling after a swipe. Chromium sends no `click`
 * for such taps, because they also stop the list. Taps on the list itself still only stop the list.
 */
export function tapWhileCoasting(): () => void {
  const scrolling = new Set<Node>();
  let touched: Touched | undefined;
  /** True after the app has emulated a tap, so that the browser's own click for the same tap is ignored. */
  let isHandled = false;

  const start = ({ touches, target }: TouchEvent) => {
    const [finger] = touches;
    touched = undefined;
    if (finger && touches.length === 1 && scrolling.size > 0 && target instanceof Element) {
      const stopsList = [...scrolling].some(view => scrollsWith(target, view));
      if (!stopsList) touched = { target, x: finger.clientX, y: finger.clientY };
    }
    // A touch stops all scrolling lists. Waiting for `scrollend` isn't enough, because removed lists never send it.
    scrolling.clear();
  };
  const move = ({ touches: [finger] }: TouchEvent) => {
    if (!finger || !touched) return;
    if (Math.hypot(finger.clientX - touched.x, finger.clientY - touched.y) > TAP_SLOP) touched = undefined;
  };
  const end = ({ defaultPrevented, timeStamp }: TouchEvent) => {
    const tap = touched;
    touched = undefined;
    if (!tap || defaultPrevented) return;
    emulateTap({ ...tap, timeStamp });
    isHandled = true;
  };
  // Ignores the browser's own `click` if `end` has already handled the tap. Otherwise, one tap would count twice.
  const ignoreSecondClick = (event: MouseEvent) => {
    // Doesn't block clicks from the keyboard and from screen readers. Their `detail` is 0.
    if (!isHandled || !event.isTrusted || event.detail === 0) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };

  const listening = new AbortController();
  const options = { capture: true, passive: true, signal: listening.signal };
  addEventListener('scroll', ({ target }) => target instanceof Node && scrolling.add(target), options);
  addEventListener('scrollend', ({ target }) => target instanceof Node && scrolling.delete(target), options);
  addEventListener('pointerdown', () => (isHandled = false), options);
  addEventListener('touchstart', start, options);
  addEventListener('touchmove', move, options);
  addEventListener('touchcancel', () => (touched = undefined), options);
  // Runs after the touched element's own listeners. If they call `preventDefault`, `end` doesn't emulate a tap.
  addEventListener('touchend', end, { signal: listening.signal });
  for (const type of ['mousedown', 'mouseup', 'click'] as const)
    addEventListener(type, ignoreSecondClick, { capture: true, signal: listening.signal });
  return () => listening.abort();
}

/** True if an element moves when the view scrolls. False for elements outside the view or in sticky bars. */
function scrollsWith(element: Element, view: Node): boolean {
  if (!view.contains(element)) return false;
  for (let box: Element | null = element; box && box !== view; box = box.parentElement) {
    if (/sticky|fixed/.test(getComputedStyle(box).position)) return false;
  }
  return true;
}
