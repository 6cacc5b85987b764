import { type RefObject, useLayoutEffect, useRef } from 'react';
import { animate, curves } from '../animation/motion';
import type { Orientation } from './diagram_geometry';

export const TURNING_MS = 250;

/** Animates the rotation when a diagram changes between horizontal and vertical. */
export function useTurning(
  neck: RefObject<SVGSVGElement | null>,
  { vertical, lefty }: Orientation,
  isBoxed: boolean,
): void {
  const previous = useRef(vertical);
  useLayoutEffect(() => {
    if (previous.current === vertical || !neck.current) return;
    previous.current = vertical;
    // Rotates the parent element instead of the diagram, so that browsers don't lay out the labels in each frame.
    const moving = (isBoxed && neck.current.parentElement) || neck.current;
    scheduleRotation(moving, vertical === lefty ? '90deg' : '-90deg');
  }, [neck, vertical, lefty, isBoxed]);
}

/** Diagrams that are about to rotate, with the angles at which their rotations start. */
const scheduled = new Map<Element, string>();

/** Schedules the rotation of a diagram. All diagrams are measured before the first diagram starts to rotate. */
function scheduleRotation(neck: Element, from: string): void {
  if (scheduled.size === 0) queueMicrotask(startRotations);
  scheduled.set(neck, from);
}

function startRotations(): void {
  const inView = [...scheduled].filter(([neck]) => {
    const { top, bottom, width } = neck.getBoundingClientRect();
    return width > 0 && bottom > 0 && top < innerHeight;
  });
  scheduled.clear();
  for (const [neck, from] of inView) {
    animate(neck, [{ rotate: from }, { rotate: '0deg' }], {
      duration: TURNING_MS,
      easing: curves.cubicInOut,
    });
  }
}
