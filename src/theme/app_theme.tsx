/** Provides the theme, the reading direction and the global styles to the app. */

import './fonts.css';
import './base.css';
import 'virtual:theme_variables.css';
import type { EmotionCache } from '@emotion/cache';
import { CacheProvider } from '@emotion/react';
import useMediaQuery from '@mui/material/useMediaQuery';
// Material UI's own `ThemeProvider` would add 6 kB of code that creates CSS variables in the browser.
import { ThemeProvider } from '@mui/system';
import { type ReactNode, Suspense, use, useDeferredValue, useLayoutEffect, useMemo } from 'react';
import type { ThemeMode } from '../backend/settings/theme_mode';
import { applyLook } from './first_paint';
import { directionOf } from './saved_look';
import { styleCache } from './style_cache';
import { SMALL_SCREEN } from './text_theme';
import { createAppTheme } from './theme';

interface AppThemeProps {
  /** Selected theme: "light", "dark", or "system" to follow the device's setting. */
  mode: ThemeMode['memberName'];
  /** Language code, such as "fr" or "zh_Hant". */
  language: string;
  children: ReactNode;
}

/** Applies the theme and the language to the app. Arabic appears only when the right-to-left styles are loaded. */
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

let mirroredStyleCache: Promise<EmotionCache> | undefined;

function loadMirroredStyleCache(): Promise<EmotionCache> {
  mirroredStyleCache ??= import('./right_to_left').then(
    module => module.mirroredStyleCache,
    () => styleCache,
  );
  return mirroredStyleCache;
}

function LoadedTheme({ isDark, mode, language, children }: AppThemeProps & { isDark: boolean }) {
  const smallScreen = useMediaQuery(`(max-width: ${SMALL_SCREEN}px)`, { noSsr: true });
  const theme = useMemo(() => createAppTheme({ smallScreen, language }), [smallScreen, language]);
  const cache = directionOf(language) === 'rtl' ? use(loadMirroredStyleCache()) : styleCache;

  useLayoutEffect(() => applyLook({ mode, isDark, language }), [mode, isDark, language]);

  return (
    <CacheProvider value={cache}>
      <ThemeProvider theme={theme}>{children}</ThemeProvider>
    </CacheProvider>
  );
}
