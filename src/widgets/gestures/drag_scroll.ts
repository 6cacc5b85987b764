import { animateScroll, withoutSnapping } from '../animation/animate_scroll';
import { handleDrags } from './drag';

/** How fast a view that was thrown comes to rest: what is left of its speed after a millisecond. */
const FRICTION = 0.996;
const SLOWEST = 0.02;
/** How far a throw carries towards the next page where pages snap, in seconds at its speed. */
const THROW = 0.15;

/** Lets a mouse and a pen drag scrolling views as a finger does. Nothing shows scroll bars here. */
export function scrollByDragging(root: HTMLElement): () => void {
  let view: HTMLElement | undefined;
  let snaps = false;
  let coasting = 0;
  const stop = () => cancelAnimationFrame(coasting);
  root.addEventListener('pointerdown', stop);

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

  handleDrags(root, {
    axis: 'y',
    start({ target, isTouch }) {
      view = isTouch || target.closest('input, textarea') ? undefined : scrollingView(target, root);
      if (!view) return false;
      snaps = getComputedStyle(view).scrollSnapType !== 'none';
      if (snaps) withoutSnapping(view);
      return true;
    },
    move(distance) {
      if (view) view.scrollTop -= distance;
    },
    end(velocity) {
      if (view && snaps) animateScroll(view, pageAfter(view, velocity));
      else if (view) coast(view, -velocity / 1000);
    },
  });
  return () => {
    root.removeEventListener('pointerdown', stop);
    handleDrags(root, undefined);
  };
}

/** Where the page begins at which a view of snapping pages comes to rest: one of the two in view. */
function pageAfter(view: Element, velocity: number): number {
  const { height } = view.getBoundingClientRect();
  const page = view.scrollTop / height;
  const thrown = Math.round(page - (velocity * THROW) / height);
  return Math.max(Math.floor(page), Math.min(thrown, Math.ceil(page))) * height;
}

/** The innermost view around an element that scrolls up and down, unless something handles drags itself. */
function scrollingView(element: Element, root: Element): HTMLElement | undefined {
  for (let view: Element | null = element; view && view !== root; view = view.parentElement) {
    const { overflowY, touchAction } = getComputedStyle(view);
    if (touchAction === 'none') return undefined;
    if (/auto|scroll/.test(overflowY) && view.scrollHeight > view.clientHeight) return view as HTMLElement;
  }
  return undefined;
}
