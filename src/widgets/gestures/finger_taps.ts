import { emulateTap, TAP_SLOP } from './emulated_tap';

/** Maximum duration of a tap. A finger that stays on the screen for longer probably holds the phone. */
const MAX_TAP_MS = 1000;

interface Finger {
  readonly target: EventTarget | null;
  /** `timeStamp` of the event with which the finger touched the screen. */
  readonly start: number;
  readonly x: number;
  readonly y: number;
  /** False if another finger has touched the screen too. The browser then sends no `click` for this finger. */
  isAlone: boolean;
}

/**
 * Makes taps work while another finger touches the screen, for example the thumb that holds the phone. Browsers send no
 * `click` for such taps.
 */
export function tapWithEveryFinger(): () => void {
  const fingers = new Map<number, Finger>();
  const down = ({ pointerId, pointerType, target, timeStamp, clientX: x, clientY: y }: PointerEvent) => {
    if (pointerType !== 'touch') return;
    for (const finger of fingers.values()) finger.isAlone = false;
    fingers.set(pointerId, { target, start: timeStamp, x, y, isAlone: fingers.size === 0 });
  };
  const up = ({ pointerId, target, timeStamp, clientX: x, clientY: y }: PointerEvent) => {
    const finger = fingers.get(pointerId);
    fingers.delete(pointerId);
    if (!finger || finger.isAlone || finger.target !== target) return;
    const isTap =
      timeStamp - finger.start <= MAX_TAP_MS && Math.hypot(x - finger.x, y - finger.y) <= TAP_SLOP;
    if (isTap && target instanceof Element) emulateTap({ target, timeStamp, x, y });
  };
  const cancel = ({ pointerId }: PointerEvent) => fingers.delete(pointerId);

  const listening = new AbortController();
  const options = { capture: true, passive: true, signal: listening.signal };
  addEventListener('pointerdown', down, options);
  addEventListener('pointerup', up, options);
  addEventListener('pointercancel', cancel, options);
  return () => listening.abort();
}
