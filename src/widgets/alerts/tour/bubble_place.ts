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
  /** Where on the bubble's edge the arrow stands, from its left. */
  readonly arrow: number;
  /** Whether the bubble lies under what it speaks of. */
  readonly below: boolean;
}

const margin = 16;
const gap = 24;
/** How far the arrow stays from the bubble's round corners. */
const corner = 40;

const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/** Puts a bubble on the roomier side of the thing it explains, wholly on the screen. */
export function placeBubble(target: Box, bubble: Size, screen: Size): BubblePlace {
  const bottom = target.top + target.height;
  const below = screen.height - bottom >= target.top;
  const top = below ? bottom + gap : target.top - gap - bubble.height;
  const middle = target.left + target.width / 2;
  const left = clamp(middle - bubble.width / 2, margin, screen.width - margin - bubble.width);
  return {
    left,
    top: clamp(top, margin, screen.height - margin - bubble.height),
    arrow: clamp(middle - left, corner, bubble.width - corner),
    below,
  };
}
