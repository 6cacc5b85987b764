/** Easing curves and helpers for animations. */

export const curves = {
  easeOut: 'cubic-bezier(0, 0, 0.58, 1)',
  quadInOut: 'cubic-bezier(0.455, 0.03, 0.515, 0.955)',
  cubicOut: 'cubic-bezier(0.215, 0.61, 0.355, 1)',
  cubicInOut: 'cubic-bezier(0.645, 0.045, 0.355, 1)',
} as const;

export const prefersReducedMotion = () =>
  typeof matchMedia === 'function' && matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Starts an animation, unless the learner prefers reduced motion or the browser doesn't support animations. */
export function animate(
  element: Element,
  keyframes: Keyframe[],
  options: KeyframeAnimationOptions,
): Animation | undefined {
  if (!element.animate || prefersReducedMotion()) return undefined;
  return element.animate(keyframes, options);
}

const bounceTime = 150;

/**
 * Animates an element from the keyframe `rest` to the keyframe `peak` and back. If the previous bounce is still
 * running, the new bounce continues from the element's current state.
 */
export function bounce(
  element: Element,
  running: Animation | undefined,
  keyframes: [rest: Keyframe, peak: Keyframe],
  easing: string,
): Animation | undefined {
  const reached = running?.playState === 'running' ? (running.effect?.getComputedTiming().progress ?? 0) : 0;
  running?.cancel();
  const [rest, peak] = keyframes;
  const next = animate(element, [{ ...rest, easing }, peak], {
    duration: bounceTime,
    iterations: 2,
    direction: 'alternate',
  });
  if (next) next.currentTime = reached * bounceTime;
  return next;
}
