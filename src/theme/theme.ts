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

import { createTheme } from '@mui/material/styles';
import { type ColourScheme, darkColorScheme, lightColorScheme } from './colour_schemes';
import { componentThemes } from './component_themes';
import { type TextStyle, type TextStyleName, textTheme } from './text_theme';

function palette(scheme: ColourScheme) {
  return {
    primary: { main: scheme.primary, dark: scheme.primaryStrong, contrastText: scheme.onPrimary },
    secondary: { main: scheme.secondary, contrastText: scheme.onSecondary },
    error: { main: scheme.error, contrastText: scheme.onError },
    // For the second of two buttons: dark on light and light on dark.
    tonal: { main: scheme.onSurface, contrastText: scheme.surface },
    background: { default: scheme.surface, paper: scheme.surfaceContainer },
    text: {
      primary: scheme.onSurface,
      secondary: `${scheme.onSurface}e6`,
      disabled: `${scheme.onSurface}61`,
    },
    primaryContainer: scheme.primaryContainer,
    primaryText: scheme.primaryText,
    errorText: scheme.errorText,
    correct: scheme.correct,
    surface: scheme.surface,
    onSurface: scheme.onSurface,
    surfaceContainer: scheme.surfaceContainer,
    shadow: scheme.shadow,
  };
}

export interface ThemeChoice {
  readonly smallScreen: boolean;
  /** A language code such as "fr" or "zh_Hant". */
  readonly language: string;
}

export function createAppTheme({ smallScreen, language }: ThemeChoice) {
  const text = textTheme(smallScreen, language);
  return createTheme({
    cssVariables: { colorSchemeSelector: 'data-theme' },
    colorSchemes: {
      light: { palette: palette(lightColorScheme) },
      dark: { palette: palette(darkColorScheme) },
    },
    direction: language === 'ar' ? 'rtl' : 'ltr',
    shape: { borderRadius: 8 },
    letterSpacing: Object.fromEntries(
      Object.entries(text).map(([name, style]) => [name, style.letterSpacing]),
    ),
    typography: {
      fontFamily: text.bodyMedium.fontFamily,
      ...text,
      // What Material UI's own components ask for.
      h6: text.titleLarge,
      subtitle1: text.titleSmall,
      subtitle2: text.labelLarge,
      body1: text.bodyMedium,
      body2: text.bodySmall,
      button: { ...text.labelLarge, textTransform: 'none' },
      caption: text.labelMedium,
    },
    components: componentThemes(text),
  });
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
