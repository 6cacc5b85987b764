import { CacheProvider } from '@emotion/react';
import { ThemeProvider } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { usualStyles } from './usual_styles';

/** Keeps a control of Material UI running as the neck does, in Arabic too. */
export const LeftToRight = ({ children }: { children: ReactNode }) => (
  <CacheProvider value={usualStyles}>
    <ThemeProvider theme={theme => ({ ...theme, direction: 'ltr' })}>
      <div dir="ltr">{children}</div>
    </ThemeProvider>
  </CacheProvider>
);
