import createCache from '@emotion/cache';

/** Inserts Material UI's styles before all other styles, so that our own style sheets override them. */
export const styleCache = createCache({ key: 'css', prepend: true });
