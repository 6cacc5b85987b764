/** How tiles colour what is done, within reach and still out of reach. */
export const tileColours = {
  done: 'var(--mui-palette-primary-main)',
  open: 'var(--mui-palette-onSurface)',
  closed: 'color-mix(in srgb, var(--mui-palette-onSurface) 10%, transparent)',
} as const;

/** Corners inside the block of tiles that an open card shows, and at its outer edge. */
export const innerCorner = 4;
export const outerCorner = 24;
