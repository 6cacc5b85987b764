import createCache from '@emotion/cache';

/** In front of all other styles, so that our components' own style sheets win over Material UI's. */
export const usualStyles = createCache({ key: 'css', prepend: true });
