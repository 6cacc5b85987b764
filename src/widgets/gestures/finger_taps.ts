/** How far a finger may slip and still tap. */
const SLIP = 12;

interface Finger {
  readonly target: EventTarget | null;
  readonly x: number;
  readonly y: number;
  /** Browsers make clicks of such taps themselves. */
  alone: boolean;
}

/** The tap of one finger may have opened a page over what another one touches. */
function isCovered({ target, x, y }: Finger): boolean {
  const top = document.elementFromPoint(x, y);
  return !(target instanceof Node && top && (top.contains(target) || target.contains(top)));
}

/**
 * Lets every finger tap. A browser makes no click of a tap while another finger touches the screen, if only the thumb
 * that holds the phone.
 */
export function tapWithEveryFinger(): () => void {
  const fingers = new Map<number, Finger>();
  const down = ({ pointerId, pointerType, target, clientX: x, clientY: y }: PointerEvent) => {
    if (pointerType !== 'touch') return;
    for (const finger of fingers.values()) finger.alone = false;
    fingers.set(pointerId, { target, x, y, alone: fingers.size === 0 });
  };
  const up = ({ pointerId, target, clientX, clientY }: PointerEvent) => {
    const finger = fingers.get(pointerId);
    fingers.delete(pointerId);
    if (!finger || finger.alone || finger.target !== target) return;
    if (Math.hypot(clientX - finger.x, clientY - finger.y) > SLIP || isCovered(finger)) return;
    target?.dispatchEvent(
      new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1, clientX, clientY }),
    );
  };
  const cancel = ({ pointerId }: PointerEvent) => fingers.delete(pointerId);

  const listening = new AbortController();
  const options = { capture: true, passive: true, signal: listening.signal };
  addEventListener('pointerdown', down, options);
  addEventListener('pointerup', up, options);
  addEventListener('pointercancel', cancel, options);
  return () => listening.abort();
}
