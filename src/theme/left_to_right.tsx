import { CacheProvider } from '@emotion/react';
import { ThemeProvider } from '@mui/system';
import type { ReactNode } from 'react';
import { styleCache } from './style_cache';

/** Draws Material UI's sliders from left to right even in Arabic, to match fretboards, which are never mirrored. */
export const LeftToRight = ({ children }: { children: ReactNode }) => (
  <CacheProvider value={styleCache}>
    <ThemeProvider theme={theme => ({ ...theme, direction: 'ltr' })}>
      <div dir="ltr">{children}</div>
    </ThemeProvider>
  </CacheProvider>
);
