/** How a page moves: its curve, and what becomes of it when the finger lets go. */

/** How far a page stands in its place: 1 fully shown, 0 gone. */
export type Shown = number;

export const PAGE_TIME = 500;
/** How far the page underneath moves along, as a part of its width. */
export const PARALLAX = 1 / 3;

/**
 * What a page does at the end of a swipe. The velocity is in page widths a second, positive towards closing: a
 * quick flick decides alone, otherwise the half that the page has passed.
 */
export function endOfSwipe(velocity: number, shown: Shown): { closes: boolean; duration: number } {
  const closes = Math.abs(velocity) >= 1 ? velocity > 0 : shown <= 0.5;
  return { closes, duration: Math.max(0, Math.floor(350 * (closes ? 1 - shown : shown))) };
}

/**
 * The frames of a way that starts fast and comes to rest slowly: two curves that meet where a fifth of the time
 * and more than half of the way are over.
 */
export function fastThenSlow(from: Shown, to: Shown, frame: (shown: Shown) => Keyframe): Keyframe[] {
  return [
    { ...frame(from), easing: 'cubic-bezier(0.283, 0.044, 0.545, 0.57)' },
    { ...frame(from + (to - from) * 0.541), offset: 0.198, easing: 'cubic-bezier(0.209, 1, 0.435, 0.976)' },
    frame(to),
  ];
}
