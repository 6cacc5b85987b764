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

export interface BubblePlace {
  readonly left: number;
  readonly top: number;
  /** How wide the bubble may get there. */
  readonly room: number;
  /** The side of the thing on which the bubble stands; none when it has to cover a part of it. */
  readonly side: 'below' | 'above' | 'right' | 'left' | 'over';
  /** Where along the bubble's edge the arrow stands, from its left or top. */
  readonly arrow: number;
  /** How much it covers of the thing and what is close around it, and is cut of itself, in square pixels. */
  readonly covered: number;
}

const gap = 24;
/** How near a bubble may come where there is little room. */
const nearest = 12;
/** How far the arrow stays from the bubble's round corners. */
const corner = 44;
/** Text in narrower bubbles is tiresome to read. */
const narrowest = 180;

const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/**
 * Puts a bubble beside the thing it explains: on the roomier side of above and below, else to its right or left, where
 * it may have to be narrower; on a screen without room for any of it, where it covers least.
 */
export function placeBubble(target: Box, sizeWithin: (room: number) => Size, screen: Size): BubblePlace {
  const margin = screen.height < 500 ? 8 : 16;
  const right = target.left + target.width;
  const bottom = target.top + target.height;
  const middle = { x: target.left + target.width / 2, y: target.top + target.height / 2 };

  const placeOn = (side: 'below' | 'above' | 'right' | 'left'): BubblePlace => {
    const beside = side === 'left' || side === 'right';
    const free = { left: target.left - gap, right: screen.width - right - gap };
    const room = Math.max(narrowest, (beside ? free[side] : screen.width - margin) - margin);
    const { width, height } = sizeWithin(room);
    const x = { left: target.left - gap - width, right: right + gap };
    const y = { above: target.top - gap - height, below: bottom + gap };
    const left = clamp(beside ? x[side] : middle.x - width / 2, margin, screen.width - margin - width);
    const top = clamp(beside ? middle.y - height / 2 : y[side], margin, screen.height - margin - height);
    const arrow = beside
      ? clamp(middle.y - top, corner, height - corner)
      : clamp(middle.x - left, corner, width - corner);
    const cut = Math.max(0, height + 2 * margin - screen.height) * width;
    const covered =
      cut +
      overlap(left, left + width, target.left - nearest, right + nearest) *
        overlap(top, top + height, target.top - nearest, bottom + nearest);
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

/** How long two stretches run beside each other. */
const overlap = (start: number, end: number, otherStart: number, otherEnd: number) =>
  Math.max(0, Math.min(end, otherEnd) - Math.max(start, otherStart));
