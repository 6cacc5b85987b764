import { CacheProvider } from '@emotion/react';
import { ThemeProvider } from '@mui/system';
import type { ReactNode } from 'react';
import { styleCache } from './style_cache';

/** Keeps a Material UI control from left to right in Arabic, for controls that match a fretboard. */
export const LeftToRight = ({ children }: { children: ReactNode }) => (
  <CacheProvider value={styleCache}>
    <ThemeProvider theme={theme => ({ ...theme, direction: 'ltr' })}>
      <div dir="ltr">{children}</div>
    </ThemeProvider>
  </CacheProvider>
);
