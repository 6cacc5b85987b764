import { CacheProvider } from '@emotion/react';
import { ThemeProvider } from '@mui/system';
import type { ReactNode } from 'react';
import { styleCache } from './style_cache';

/** Keeps Material UI's controls left to right in Arabic, where fretboards aren't mirrored either. */
export const LeftToRight = ({ children }: { children: ReactNode }) => (
  <CacheProvider value={styleCache}>
    <ThemeProvider theme={theme => ({ ...theme, direction: 'ltr' })}>
      <div dir="ltr">{children}</div>
    </ThemeProvider>
  </CacheProvider>
);
