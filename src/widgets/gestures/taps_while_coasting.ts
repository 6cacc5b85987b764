import { emulateTap, TAP_SLOP } from './emulated_tap';

interface Touched {
  readonly target: Element;
  readonly x: number;
  readonly y: number;
}

/**
 * Lets buttons answer while a list is coasting after a flick. Chromium takes any tap during that time only as a stop
 * of the list, even on a button outside the list. A tap on the coasting list itself still only stops the list.
 */
export function tapWhileCoasting(): () => void {
  const scrolling = new Set<Node>();
  let touched: Touched | undefined;

  const start = ({ touches, target }: TouchEvent) => {
    const [finger] = touches;
    touched = undefined;
    if (finger && touches.length === 1 && scrolling.size > 0 && target instanceof Element) {
      const stopsList = [...scrolling].some(view => scrollsWith(target, view));
      if (!stopsList) touched = { target, x: finger.clientX, y: finger.clientY };
    }
    // The touch stops all lists. A list that was removed while scrolling never sends its `scrollend`.
    scrolling.clear();
  };
  const move = ({ touches: [finger] }: TouchEvent) => {
    if (!finger || !touched) return;
    if (Math.hypot(finger.clientX - touched.x, finger.clientY - touched.y) > TAP_SLOP) touched = undefined;
  };
  const end = (event: TouchEvent) => {
    const tap = touched;
    touched = undefined;
    if (!tap || !event.cancelable || event.defaultPrevented) return;
    // Keeps browsers from sending a second click, which they would do after a scroll that the app has started.
    event.preventDefault();
    emulateTap(tap);
  };

  const listening = new AbortController();
  const options = { capture: true, passive: true, signal: listening.signal };
  addEventListener('scroll', ({ target }) => target instanceof Node && scrolling.add(target), options);
  addEventListener('scrollend', ({ target }) => target instanceof Node && scrolling.delete(target), options);
  addEventListener('touchstart', start, options);
  addEventListener('touchmove', move, options);
  addEventListener('touchcancel', () => (touched = undefined), options);
  // Runs after the listeners of the page, so that a page can handle the tap itself.
  addEventListener('touchend', end, { signal: listening.signal, passive: false });
  return () => listening.abort();
}

/** True if the element is part of what moves in a scrolling view, unlike a sticky bar inside the view. */
function scrollsWith(element: Element, view: Node): boolean {
  if (!view.contains(element)) return false;
  for (let box: Element | null = element; box && box !== view; box = box.parentElement) {
    if (/sticky|fixed/.test(getComputedStyle(box).position)) return false;
  }
  return true;
}
