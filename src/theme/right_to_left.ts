/** Mirrors the styles of Material UI's components for Arabic. Loaded only in that language. */

import createCache from '@emotion/cache';
import rightToLeft from '@mui/stylis-plugin-rtl';

export const mirroredStyleCache = createCache({
  key: 'rtl',
  prepend: true,
  stylisPlugins: [rightToLeft],
});
