/** Puts the theme, the reading direction and the styles around the app. */

import './fonts.css';
import './base.css';
import 'virtual:theme_variables.css';
import type { EmotionCache } from '@emotion/cache';
import { CacheProvider } from '@emotion/react';
import { ThemeProvider } from '@mui/material/styles';
import useMediaQuery from '@mui/material/useMediaQuery';
import { type ReactNode, Suspense, use, useDeferredValue, useLayoutEffect, useMemo } from 'react';
import type { ThemeMode } from '../backend/settings/theme_mode';
import { applyLook } from './first_paint';
import { directionOf } from './kept_look';
import { SMALL_SCREEN } from './text_theme';
import { createAppTheme } from './theme';
import { usualStyles } from './usual_styles';

interface AppThemeProps {
  /** The name of the theme mode: the setting's member, or "light" and "dark" alone. */
  mode: ThemeMode['memberName'];
  /** A language code such as "fr" or "zh_Hant". */
  language: string;
  children: ReactNode;
}

/** While the styles for another reading direction are being loaded, everything stays as it is. */
export function AppTheme({ mode, language, children }: AppThemeProps) {
  const systemIsDark = useMediaQuery('(prefers-color-scheme: dark)', { noSsr: true });
  const isDark = mode === 'dark' || (mode === 'system' && systemIsDark);
  return (
    <Suspense>
      <LoadedTheme isDark={isDark} mode={mode} language={useDeferredValue(language)}>
        {children}
      </LoadedTheme>
    </Suspense>
  );
}

let mirroredStyles: Promise<EmotionCache> | undefined;

function loadMirroredStyles(): Promise<EmotionCache> {
  mirroredStyles ??= import('./right_to_left').then(
    module => module.mirroredStyles,
    () => usualStyles,
  );
  return mirroredStyles;
}

function LoadedTheme({ isDark, mode, language, children }: AppThemeProps & { isDark: boolean }) {
  const smallScreen = useMediaQuery(`(max-width: ${SMALL_SCREEN}px)`, { noSsr: true });
  const theme = useMemo(() => createAppTheme({ smallScreen, language }), [smallScreen, language]);
  const cache = directionOf(language) === 'rtl' ? use(loadMirroredStyles()) : usualStyles;

  useLayoutEffect(() => applyLook({ mode, isDark, language }), [mode, isDark, language]);

  return (
    <CacheProvider value={cache}>
      <ThemeProvider theme={theme}>{children}</ThemeProvider>
    </CacheProvider>
  );
}
