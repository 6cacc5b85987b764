/**
 * The app's theme. Our own components read it through CSS variables, which change with the colour scheme:
 *
 *     --mui-palette-surface             behind everything on a page
 *     --mui-palette-surfaceContainer    cards, bars, dialogs, menus
 *     --mui-palette-onSurface           text, icons and lines on either of them
 *     --mui-palette-shadow              shadows
 *     --mui-palette-primary-main        with --mui-palette-primary-contrastText for what lies on it
 *     --mui-palette-primary-dark        for buttons with small letters in that text colour
 *     --mui-palette-primaryContainer
 *     --mui-palette-primaryText         for words in the primary colour; --mui-palette-errorText for words in the other
 *     --mui-palette-secondary-main      with --mui-palette-secondary-contrastText
 *     --mui-palette-correct             the green of right answers: the styles for Arabic turn "right" into "left"
 *     --mui-palette-error-main          with --mui-palette-error-contrastText
 *
 * A colour at 10 % is `color-mix(in srgb, var(--mui-palette-onSurface) 10%, transparent)`.
 *
 * Text styles are `<Typography variant="titleLarge">`, or in a style sheet `font: var(--mui-font-titleLarge)` with
 * `letter-spacing: var(--mui-letterSpacing-titleLarge)`, which matters for the three headlines.
 */

import vars from 'virtual:theme_variables';
import { createTheme } from '@mui/material/styles';
import { lightColorScheme } from './colour_schemes';
import { componentThemes } from './component_themes';
import { type TextStyle, type TextStyleName, textTheme } from './text_theme';
import { palette, shape, typography } from './theme_options';

export interface ThemeChoice {
  readonly smallScreen: boolean;
  /** A language code such as "fr" or "zh_Hant". */
  readonly language: string;
}

/**
 * The variables are made when the app is built, since making them takes a phone a quarter of a second: see
 * theme_variables.ts.
 */
export function createAppTheme({ smallScreen, language }: ThemeChoice) {
  const text = textTheme(smallScreen, language);
  const theme = createTheme({
    palette: palette(lightColorScheme),
    direction: language === 'ar' ? 'rtl' : 'ltr',
    shape,
    typography: typography(text),
    components: componentThemes(text),
  });
  const applyStyles = (scheme: string, styles: object) => ({
    [`*:where([data-theme="${scheme}"]) &`]: styles,
  });
  return Object.assign(theme, { vars, applyStyles });
}

interface AppColours {
  primaryContainer: string;
  primaryText: string;
  errorText: string;
  correct: string;
  surface: string;
  onSurface: string;
  surfaceContainer: string;
  shadow: string;
}

declare module '@mui/material/styles' {
  interface CssThemeVariables {
    enabled: true;
  }
  interface Palette extends AppColours {
    tonal: Palette['primary'];
  }
  interface PaletteOptions extends Partial<AppColours> {
    tonal?: PaletteOptions['primary'];
  }
  interface TypographyVariants extends Record<TextStyleName, TextStyle> {}
  interface TypographyVariantsOptions extends Partial<Record<TextStyleName, TextStyle>> {}
  interface ThemeOptions {
    letterSpacing?: Record<string, string>;
  }
  interface CssVarsThemeOptions {
    letterSpacing?: Record<string, string>;
  }
}

declare module '@mui/material/Typography' {
  interface TypographyPropsVariantOverrides extends Record<TextStyleName, true> {}
}

declare module '@mui/material/Button' {
  interface ButtonPropsColorOverrides {
    tonal: true;
  }
}
