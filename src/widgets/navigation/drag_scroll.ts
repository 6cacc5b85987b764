/** Lets a mouse and a pen drag scrolling views as a finger does. Nothing shows scroll bars here. */

import { swallowClick } from './back_swipe';

const SLOP = 10;
/** How fast a view that was thrown comes to rest: what is left of its speed after a millisecond. */
const FRICTION = 0.996;
const SLOWEST = 0.02;

export function listenForDragScroll(root: HTMLElement): () => void {
  const listening = new AbortController();
  let coasting = 0;

  root.addEventListener(
    'pointerdown',
    event => {
      cancelAnimationFrame(coasting);
      const pressed = event.target as Element;
      if (event.pointerType === 'touch' || event.button !== 0 || pressed.closest('input, textarea')) return;
      const drag = new AbortController();
      const signal = AbortSignal.any([drag.signal, listening.signal]);
      let view: Element | undefined;
      let last = event;
      let speed = 0;

      const move = (next: PointerEvent) => {
        if (!view) {
          const across = Math.abs(next.clientX - event.clientX);
          const along = Math.abs(next.clientY - event.clientY);
          if (Math.max(across, along) < SLOP) return;
          view = along > across ? scrollingView(pressed, root) : undefined;
          if (!view) return drag.abort();
        }
        const distance = last.clientY - next.clientY;
        view.scrollTop += distance;
        speed = distance / Math.max(1, next.timeStamp - last.timeStamp);
        last = next;
      };
      const lift = (next: PointerEvent) => {
        drag.abort();
        if (!view) return;
        swallowClick();
        if (next.timeStamp - last.timeStamp < 50) coast(view, speed);
      };
      window.addEventListener('pointermove', move, { signal });
      window.addEventListener('pointerup', lift, { signal });
      window.addEventListener('pointercancel', lift, { signal });
    },
    { signal: listening.signal },
  );

  const coast = (view: Element, firstSpeed: number) => {
    let speed = firstSpeed;
    let last = performance.now();
    const step = (now: number) => {
      const time = Math.max(0, now - last);
      last = now;
      view.scrollTop += speed * time;
      speed *= FRICTION ** time;
      if (Math.abs(speed) > SLOWEST) coasting = requestAnimationFrame(step);
    };
    coasting = requestAnimationFrame(step);
  };

  return () => listening.abort();
}

/** The innermost view around an element that scrolls up and down, unless something handles drags itself. */
function scrollingView(element: Element, root: Element): Element | undefined {
  for (let view: Element | null = element; view && view !== root; view = view.parentElement) {
    const { overflowY, touchAction } = getComputedStyle(view);
    if (touchAction === 'none') return undefined;
    if (/auto|scroll/.test(overflowY) && view.scrollHeight > view.clientHeight) return view;
  }
  return undefined;
}
