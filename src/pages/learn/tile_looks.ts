/** Colours for parts of a lesson: `done`, `open` for the next step, and `closed` for steps after the next one. */
export const tileColours = {
  done: 'var(--mui-palette-primary-main)',
  open: 'var(--mui-palette-onSurface)',
  closed: 'color-mix(in srgb, var(--mui-palette-onSurface) 10%, transparent)',
} as const;

/** Radius of tile corners that touch other tiles. */
export const innerCorner = 4;
/** Radius of tile corners at the outer edge of a group of tiles. */
export const outerCorner = 24;
