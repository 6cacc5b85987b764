import { emulateTap, MAX_TAP_MS, TAP_SLOP } from './emulated_tap';

/** Elements that react to taps. For other elements, such as texts, the browser handles long presses itself. */
const clickable = 'button, input, label, [role=button], [role=menuitem], [role=option]';

interface Finger {
  readonly target: EventTarget | null;
  /** `timeStamp` of the event with which the finger touched the screen. */
  readonly start: number;
  readonly x: number;
  readonly y: number;
  /** True if the browser will send no `click` for this finger. */
  lacksClick: boolean;
}

/**
 * Makes taps work for which browsers send no `click`: slow taps, and taps while another finger touches the screen, for
 * example the thumb that holds the phone.
 */
export function tapWithEveryFinger(): () => void {
  const fingers = new Map<number, Finger>();
  const expectNoClicks = () => {
    for (const finger of fingers.values()) finger.lacksClick = true;
  };
  const down = ({ pointerId, pointerType, target, timeStamp, clientX: x, clientY: y }: PointerEvent) => {
    if (pointerType !== 'touch') return;
    expectNoClicks();
    fingers.set(pointerId, { target, start: timeStamp, x, y, lacksClick: fingers.size > 0 });
  };
  /** Handles the event that browsers send after a long press, even if they show no menu. */
  const hold = ({ target }: MouseEvent) => {
    if (target instanceof Element && target.closest(clickable)) expectNoClicks();
  };
  const up = ({ pointerId, target, timeStamp, clientX: x, clientY: y }: PointerEvent) => {
    const finger = fingers.get(pointerId);
    fingers.delete(pointerId);
    if (!finger?.lacksClick || finger.target !== target) return;
    const isTap =
      timeStamp - finger.start <= MAX_TAP_MS && Math.hypot(x - finger.x, y - finger.y) <= TAP_SLOP;
    if (isTap && target instanceof Element) emulateTap({ target, timeStamp, x, y });
  };
  const cancel = ({ pointerId }: PointerEvent) => fingers.delete(pointerId);

  const listening = new AbortController();
  const options = { capture: true, passive: true, signal: listening.signal };
  addEventListener('pointerdown', down, options);
  addEventListener('contextmenu', hold, options);
  // Runs after all other `pointerup` listeners, because some of them ignore the next click.
  addEventListener('pointerup', up, { signal: listening.signal });
  addEventListener('pointercancel', cancel, options);
  return () => listening.abort();
}
