import { type RefObject, useLayoutEffect, useRef } from 'react';
import { animate, curves } from '../animation/motion';
import type { Orientation } from './diagram_geometry';

export const TURNING_TIME = 250;

/**
 * Lets a neck swing round when it is turned, along with the box that fits it if there is one: for a drawing that moves
 * by itself the browser lays out its texts again.
 */
export function useTurning(
  neck: RefObject<SVGSVGElement | null>,
  { vertical, lefty }: Orientation,
  isBoxed: boolean,
): void {
  const previous = useRef(vertical);
  useLayoutEffect(() => {
    if (previous.current === vertical || !neck.current) return;
    previous.current = vertical;
    const moving = (isBoxed && neck.current.parentElement) || neck.current;
    swing(moving, vertical === lefty ? '90deg' : '-90deg');
  }, [neck, vertical, lefty, isBoxed]);
}

/** The necks that have just been turned, each with the angle that it comes from. */
const turned = new Map<Element, string>();

/** Dozens of necks turn at once: only those in view move, and all are looked up before the first one does. */
function swing(neck: Element, from: string): void {
  if (turned.size === 0) queueMicrotask(swingTurned);
  turned.set(neck, from);
}

function swingTurned(): void {
  const inView = [...turned].filter(([neck]) => {
    const { top, bottom, width } = neck.getBoundingClientRect();
    return width > 0 && bottom > 0 && top < innerHeight;
  });
  turned.clear();
  for (const [neck, from] of inView) {
    animate(neck, [{ rotate: from }, { rotate: '0deg' }], {
      duration: TURNING_TIME,
      easing: curves.cubicInOut,
    });
  }
}
