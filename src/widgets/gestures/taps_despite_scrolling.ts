import { emulateTap, MAX_TAP_MS, TAP_SLOP } from './emulated_tap';

/** Distance in pixels after which Chromium takes a touch for a swipe, and sends no `click`. */
const SWIPE_SLOP = 8;

interface Touched {
  readonly target: Element;
  /** `timeStamp` of the event with which the finger touched the screen. */
  readonly start: number;
  readonly x: number;
  readonly y: number;
  /** True if Chromium will send no `click` for this touch. */
  lacksClick: boolean;
}

/**
 * Makes taps work that Chromium takes for a part of scrolling, and for which it sends no `click`:
 * - taps on buttons beside a list that is still scrolling after a swipe. Taps on the list itself still only stop the list.
 * - taps of trembling fingers, which move as far as at the start of a swipe.
 */
export function tapDespiteScrolling(): () => void {
  const scrolling = new Set<Node>();
  let touched: Touched | undefined;
  /** True after the app has emulated a tap, so that the browser's own click for the same tap is ignored. */
  let isHandled = false;

  const start = ({ touches, target, timeStamp }: TouchEvent) => {
    const [finger] = touches;
    touched = undefined;
    if (finger && touches.length === 1 && target instanceof Element) {
      const stopsList = [...scrolling].some(view => scrollsWith(target, view));
      const lacksClick = scrolling.size > 0;
      if (!stopsList)
        touched = { target, start: timeStamp, x: finger.clientX, y: finger.clientY, lacksClick };
    }
    // A touch stops all scrolling lists. Waiting for `scrollend` isn't enough, because removed lists never send it.
    scrolling.clear();
  };
  const move = ({ changedTouches: [finger], defaultPrevented }: TouchEvent) => {
    if (!finger || !touched) return;
    const distance = Math.hypot(finger.clientX - touched.x, finger.clientY - touched.y);
    if (distance > SWIPE_SLOP) touched.lacksClick = true;
    // The touched element has handled the movement itself, as sliders do.
    if (distance > TAP_SLOP || defaultPrevented) touched = undefined;
  };
  const end = (event: TouchEvent) => {
    // Chromium leaves out most `touchmove` events during a swipe, so the finger may have moved further.
    move(event);
    const tap = touched;
    touched = undefined;
    const { timeStamp } = event;
    if (!tap?.lacksClick || timeStamp - tap.start > MAX_TAP_MS) return;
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
  addEventListener('touchcancel', () => (touched = undefined), options);
  // After a long press, `tapWithEveryFinger` emulates the tap.
  addEventListener('contextmenu', () => (touched = undefined), options);
  // These two run after the touched element's own listeners. If they call `preventDefault`, no tap is emulated.
  addEventListener('touchmove', move, { passive: true, signal: listening.signal });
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
