import { animateScroll, withoutSnapping } from '../animation/animate_scroll';
import { handleDrags } from './drag';
import { pageAfter } from './drag_pages';

/** Factor by which the scrolling speed changes every millisecond after the mouse button is released. */
const FRICTION = 0.996;
/** Speed in pixels per millisecond below which the scrolling stops. */
const MIN_SPEED = 0.02;

/** Elements that handle drags themselves. */
const dragged = 'input, textarea, .MuiSlider-root';

/** Lets a mouse or a pen scroll by dragging, like a finger. Needed because the app hides all scroll bars. */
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
      if (Math.abs(speed) > MIN_SPEED) coasting = requestAnimationFrame(step);
    };
    coasting = requestAnimationFrame(step);
  };

  handleDrags(root, {
    axis: 'y',
    start({ target, isTouch }) {
      view = isTouch || target.closest(dragged) ? undefined : scrollingView(target, root);
      if (!view) return false;
      snaps = getComputedStyle(view).scrollSnapType !== 'none';
      if (snaps) withoutSnapping(view);
      return true;
    },
    move(distance) {
      if (view) view.scrollTop -= distance;
    },
    end(velocity) {
      if (view && snaps) {
        const { height } = view.getBoundingClientRect();
        animateScroll(view, height * pageAfter(view.scrollTop, height, velocity));
      } else if (view) coast(view, -velocity / 1000);
    },
  });
  return () => {
    root.removeEventListener('pointerdown', stop);
    handleDrags(root, undefined);
  };
}

/** Returns the nearest parent that scrolls vertically, or undefined if the element handles touches itself. */
function scrollingView(element: Element, root: Element): HTMLElement | undefined {
  for (let view: Element | null = element; view && view !== root; view = view.parentElement) {
    const { overflowY, touchAction } = getComputedStyle(view);
    if (touchAction === 'none') return undefined;
    if (/auto|scroll/.test(overflowY) && view.scrollHeight > view.clientHeight) return view as HTMLElement;
  }
  return undefined;
}
