import { type RefObject, useEffect } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { animate, curves } from '../animation/motion';
import { piecesOf } from '../layout/pieces';
import { TURNING_MS } from './use_turning';

/** Animates texts and diagrams to their new positions when the learner changes the orientation of diagrams. */
export function useLayoutAnimation(column: RefObject<HTMLElement | null>): void {
  useEffect(
    () =>
      LocalSettings.diagramOrientation.listen(() => {
        const parts = [...(column.current?.children ?? [])].flatMap(piecesOf);
        const before = parts.map(part => part.getBoundingClientRect());
        // Waits for the next frame, in which the diagrams have their new orientation.
        requestAnimationFrame(() => {
          const after = parts.map(part => part.getBoundingClientRect());
          for (const [index, part] of parts.entries()) {
            const [from, to] = [before[index], after[index]];
            if (from && to && (isInView(from) || isInView(to))) move(part, from, to);
          }
        });
      }),
    [column],
  );
}

const isInView = ({ left, right, top, bottom }: DOMRect) =>
  right > 0 && left < innerWidth && bottom > 0 && top < innerHeight;

/** Moves an element smoothly from the centre of its old position to the centre of its new position. */
function move(part: Element, from: DOMRect, to: DOMRect): void {
  const x = from.x - to.x + (from.width - to.width) / 2;
  const y = from.y - to.y + (from.height - to.height) / 2;
  if (x === 0 && y === 0) return;
  animate(part, [{ translate: `${x}px ${y}px` }, { translate: '0px' }], {
    duration: TURNING_MS,
    easing: curves.cubicInOut,
  });
}
