/**
 * Colours for the parts of a lesson: `done` for finished parts, `open` for the next part, and `closed` for later parts.
 * High-contrast mode sets `--closed-opacity`, because the usual colour of closed parts is too pale.
 */
export const tileColours = {
  done: 'var(--mui-palette-primary-main)',
  open: 'var(--mui-palette-onSurface)',
  closed: 'rgb(var(--mui-palette-onSurfaceChannel) / var(--closed-opacity, 10%))',
} as const;

/** Radius of the corners between neighbouring buttons, in pixels. */
export const innerCorner = 4;
/** Radius of the corners at the outer edge of a group of buttons, in pixels. */
export const outerCorner = 24;
