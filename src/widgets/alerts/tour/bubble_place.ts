export interface Box {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** Position of a guided tour's bubble on the screen. */
export interface BubblePlace {
  readonly left: number;
  readonly top: number;
  /** Maximum width of the tour's bubble at this position. */
  readonly room: number;
  /** Side of the highlighted element where the tour's bubble appears. `over` if the bubble covers the element. */
  readonly side: 'below' | 'above' | 'right' | 'left' | 'over';
  /** Distance from the left or top edge of the tour's bubble to its arrow. */
  readonly arrow: number;
  /** Area of the tour's bubble that covers the highlighted element or is outside the screen, in square pixels. */
  readonly covered: number;
}

const gap = 24;
/** Minimum distance between a tour's bubble and the highlighted element on small screens. */
const minGap = 12;
/** Minimum distance between the arrow of a tour's bubble and the corners of the bubble. */
const cornerSize = 44;
/** Minimum width of a tour's bubble, for readable text. */
const minWidth = 180;

const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/**
 * Finds a place for a guided tour's bubble next to the highlighted element: above or below, otherwise to the right or
 * left. If no side has enough space, the bubble covers as little of the element as possible.
 */
export function placeBubble(target: Box, sizeWithin: (room: number) => Size, screen: Size): BubblePlace {
  const margin = screen.height < 500 ? 8 : 16;
  const right = target.left + target.width;
  const bottom = target.top + target.height;
  const middle = { x: target.left + target.width / 2, y: target.top + target.height / 2 };

  const placeOn = (side: 'below' | 'above' | 'right' | 'left'): BubblePlace => {
    const beside = side === 'left' || side === 'right';
    const free = { left: target.left - gap, right: screen.width - right - gap };
    const room = Math.max(minWidth, (beside ? free[side] : screen.width - margin) - margin);
    const { width, height } = sizeWithin(room);
    const x = { left: target.left - gap - width, right: right + gap };
    const y = { above: target.top - gap - height, below: bottom + gap };
    const left = clamp(beside ? x[side] : middle.x - width / 2, margin, screen.width - margin - width);
    const top = clamp(beside ? middle.y - height / 2 : y[side], margin, screen.height - margin - height);
    const arrow = beside
      ? clamp(middle.y - top, cornerSize, height - cornerSize)
      : clamp(middle.x - left, cornerSize, width - cornerSize);
    const cut = Math.max(0, height + 2 * margin - screen.height) * width;
    const covered =
      cut +
      overlap(left, left + width, target.left - minGap, right + minGap) *
        overlap(top, top + height, target.top - minGap, bottom + minGap);
    return { left, top, room, side: covered > 0 ? 'over' : side, arrow, covered };
  };

  const isBelowRoomier = screen.height - bottom >= target.top;
  const upright = (isBelowRoomier ? (['below', 'above'] as const) : (['above', 'below'] as const)).map(
    placeOn,
  );
  const aside = (['right', 'left'] as const).map(placeOn);
  const least = upright.reduce((least, place) => (place.covered < least.covered ? place : least));
  return [...upright, ...aside].find(({ covered }) => covered === 0) ?? least;
}

/** Returns the length of the overlap between two ranges. */
const overlap = (start: number, end: number, otherStart: number, otherEnd: number) =>
  Math.max(0, Math.min(end, otherEnd) - Math.max(start, otherStart));
