/** Motion of pages: easing curve, duration, and the decision whether a swipe closes a page. */

/** Visible part of a page during its animation: 1 is fully visible, 0 is outside the screen. */
export type Shown = number;

export const PAGE_ANIMATION_MS = 500;
/** Distance that a page moves while another page opens above it, as a fraction of the page's width. */
export const PARALLAX = 1 / 3;

/**
 * Decides whether a page closes after a swipe. For a fast swipe, only the direction counts. After a slow swipe, the
 * page closes if at most half of it is still visible. The velocity is in page widths per second, and positive if the
 * page moves out of the screen.
 */
export function endOfSwipe(velocity: number, shown: Shown): { closes: boolean; duration: number } {
  const closes = Math.abs(velocity) >= 1 ? velocity > 0 : shown <= 0.5;
  return { closes, duration: Math.max(0, Math.floor(350 * (closes ? 1 - shown : shown))) };
}

/**
 * Returns keyframes for a motion that starts fast and ends slowly. The motion combines two curves, which meet after
 * 20 % of the time and 54 % of the distance.
 */
export function fastThenSlow(from: Shown, to: Shown, frame: (shown: Shown) => Keyframe): Keyframe[] {
  return [
    { ...frame(from), easing: 'cubic-bezier(0.283, 0.044, 0.545, 0.57)' },
    { ...frame(from + (to - from) * 0.541), offset: 0.198, easing: 'cubic-bezier(0.209, 1, 0.435, 0.976)' },
    frame(to),
  ];
}
