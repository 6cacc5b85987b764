export interface Box {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

interface Size {
  readonly width: number;
  readonly height: number;
}

export interface BubblePlace {
  readonly left: number;
  readonly top: number;
  /** The side of the thing on which the bubble stands; none when it has to cover a part of it. */
  readonly side: 'below' | 'above' | 'right' | 'left' | 'over';
  /** Where along the bubble's edge the arrow stands, from its left or top. */
  readonly arrow: number;
}

const margin = 16;
const gap = 24;
/** How far the arrow stays from the bubble's round corners. */
const corner = 44;

const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/** Puts a bubble beside the thing it explains: on the roomier side of above and below, else wherever it fits. */
export function placeBubble(target: Box, bubble: Size, screen: Size): BubblePlace {
  const right = target.left + target.width;
  const bottom = target.top + target.height;
  const room = {
    below: screen.height - bottom - bubble.height,
    above: target.top - bubble.height,
    right: screen.width - right - bubble.width,
    left: target.left - bubble.width,
  };
  const fits = (side: keyof typeof room) => room[side] >= gap + margin;
  const [first, second] =
    room.below >= room.above ? (['below', 'above'] as const) : (['above', 'below'] as const);
  const side = ([first, second, 'right', 'left'] as const).find(fits) ?? 'over';

  const middle = { x: target.left + target.width / 2, y: target.top + target.height / 2 };
  const beside = side === 'left' || side === 'right';
  const x = { left: target.left - gap - bubble.width, right: right + gap };
  const y = { above: target.top - gap - bubble.height, below: bottom + gap };
  const left = clamp(
    beside ? x[side] : middle.x - bubble.width / 2,
    margin,
    screen.width - margin - bubble.width,
  );
  const top = clamp(
    beside ? middle.y - bubble.height / 2 : y[side === 'over' ? first : side],
    margin,
    screen.height - margin - bubble.height,
  );
  const arrow = beside
    ? clamp(middle.y - top, corner, bubble.height - corner)
    : clamp(middle.x - left, corner, bubble.width - corner);
  return { left, top, side, arrow };
}
