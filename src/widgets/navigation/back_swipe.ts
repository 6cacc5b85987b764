/** Recognises a drag to the closing side that starts anywhere on a page, or only at its edge. */

export interface SwipeHandler {
  /** Asked when the drag is recognised; false leaves the drag to the page. */
  start(): boolean;
  /** A movement in pixels, positive towards closing. */
  move(distance: number): void;
  /** The velocity is in pixels a second. */
  end(velocity: number): void;
}

/** From here on a touch is a drag; browsers start to scroll at about the same distance. */
const SLOP = 10;
const EDGE = 20;
/** The stretch of time that the velocity is taken from, and how long a finger may rest before it counts as still. */
const VELOCITY_TIME = 100;
const REST_TIME = 50;

interface Sample {
  readonly x: number;
  readonly time: number;
}

/** Pixels a second over the last movements before the finger was lifted. */
export function velocityOf(samples: readonly Sample[], liftedAt: number): number {
  const last = samples.at(-1);
  if (!last || liftedAt - last.time > REST_TIME) return 0;
  const first = samples.find(sample => last.time - sample.time <= VELOCITY_TIME) ?? last;
  return last.time === first.time ? 0 : ((last.x - first.x) * 1000) / (last.time - first.time);
}

/**
 * Whether something between the touched element and the page drags sideways by itself. It says so with
 * `data-own-drag`, with a `touch-action` that keeps sideways movements from the browser, or by scrolling sideways.
 */
function hasOwnDrag(target: EventTarget | null, page: Element): boolean {
  for (let element = target as Element | null; element && element !== page; element = element.parentElement) {
    if (element.hasAttribute('data-own-drag')) return true;
    const { touchAction, overflowX } = getComputedStyle(element);
    if (/none|pan-y/.test(touchAction) && !touchAction.includes('pan-x')) return true;
    if (/auto|scroll/.test(overflowX) && element.scrollWidth > element.clientWidth) return true;
  }
  return false;
}

/** Listens on a page until the returned function is called. Movements up and down stay with the browser. */
export function listenForSwipe(page: HTMLElement, edgeOnly: boolean, handler: SwipeHandler): () => void {
  let drag:
    | { x: number; y: number; target: EventTarget | null; samples: Sample[]; going: boolean }
    | undefined;
  const towardsClosing = () => (document.documentElement.dir === 'rtl' ? -1 : 1);

  const down = (x: number, y: number, event: Event) => {
    const { left, right } = page.getBoundingClientRect();
    const fromEdge = towardsClosing() > 0 ? x - left : right - x;
    const starts = !edgeOnly || fromEdge <= EDGE;
    drag = starts ? { x, y, target: event.target, samples: [], going: false } : undefined;
  };

  /** True when the movement is the swipe's. */
  const move = (x: number, y: number, time: number, canTake: boolean): boolean => {
    if (!drag) return false;
    if (!drag.going) {
      const across = Math.abs(x - drag.x);
      const along = Math.abs(y - drag.y);
      if (Math.max(across, along) < SLOP) return false;
      if (along >= across || !canTake || hasOwnDrag(drag.target, page) || !handler.start()) {
        drag = undefined;
        return false;
      }
      drag.going = true;
      drag.samples.push({ x, time });
      return true;
    }
    const last = drag.samples.at(-1) as Sample;
    handler.move((x - last.x) * towardsClosing());
    drag.samples.push({ x, time });
    return true;
  };

  const end = (time: number, cancelled = false) => {
    const ended = drag;
    drag = undefined;
    if (!ended?.going) return false;
    handler.end(cancelled ? 0 : velocityOf(ended.samples, time) * towardsClosing());
    return true;
  };

  const listening = new AbortController();
  const { signal } = listening;
  const passive = { passive: true, signal };

  page.addEventListener(
    'touchstart',
    event => {
      const [touch] = event.touches;
      if (event.touches.length > 1) end(event.timeStamp, true);
      else if (touch) down(touch.clientX, touch.clientY, event);
    },
    passive,
  );
  page.addEventListener(
    'touchmove',
    event => {
      const [touch] = event.touches;
      if (touch && move(touch.clientX, touch.clientY, event.timeStamp, event.cancelable))
        event.preventDefault();
    },
    { passive: false, signal },
  );
  page.addEventListener('touchend', event => end(event.timeStamp), passive);
  page.addEventListener('touchcancel', event => end(event.timeStamp, true), passive);

  page.addEventListener(
    'pointerdown',
    event => {
      if (event.pointerType === 'touch' || event.button !== 0) return;
      down(event.clientX, event.clientY, event);
      const drags = new AbortController();
      const whileDown = { signal: AbortSignal.any([signal, drags.signal]) };
      window.addEventListener(
        'pointermove',
        next => move(next.clientX, next.clientY, next.timeStamp, true),
        whileDown,
      );
      const lift = (next: PointerEvent) => {
        drags.abort();
        if (end(next.timeStamp, next.type === 'pointercancel')) swallowClick();
      };
      window.addEventListener('pointerup', lift, whileDown);
      window.addEventListener('pointercancel', lift, whileDown);
    },
    passive,
  );
  return () => listening.abort();
}

/** A mouse clicks at the end of a drag too; what was dragged must not be pressed as well. */
export function swallowClick(): void {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
}
