/**
 * The app's theme. Style sheets read its colours from CSS variables, whose values differ in the light and dark theme:
 *
 *     --mui-palette-surface                  page background
 *     --mui-palette-surfaceContainer         background of cards, bars, dialogs and menus
 *     --mui-palette-onSurface                text, icons and lines on both backgrounds
 *     --mui-palette-shadow                   shadows
 *     --mui-palette-primary-main             background in the primary colour
 *     --mui-palette-primary-dark             darker background for buttons with small text, which needs more contrast
 *     --mui-palette-primary-contrastText     text on both backgrounds above
 *     --mui-palette-primaryContainer         pale background in the primary colour
 *     --mui-palette-primaryText              text in the primary colour
 *     --mui-palette-secondary-main           background in the secondary colour
 *     --mui-palette-secondary-contrastText   text on the secondary colour
 *     --mui-palette-correct                  green for correct answers
 *     --mui-palette-error-main               background in the error colour
 *     --mui-palette-error-contrastText       text on the error colour
 *     --mui-palette-errorText                text in the error colour
 *
 * No variable's name may contain "right" or "left": the plugin that mirrors styles for Arabic would swap the words.
 *
 * For a colour with 10 % opacity, write `rgb(var(--mui-palette-onSurfaceChannel) / 10%)`. If a colour has no channel,
 * add it in theme_variables.ts. Use `color-mix` only with a fallback: Chrome 109, the last version for Windows 7, lacks
 * `color-mix`.
 *
 * For a text style, write `<Typography variant="titleLarge">`, or in a style sheet `font: var(--mui-font-titleLarge)`
 * and `letter-spacing: var(--mui-letterSpacing-titleLarge)`. Only the three headline styles clearly need the latter.
 */

import vars from 'virtual:theme_variables';
import { createTheme } from '@mui/material/styles';
import { lightColorScheme } from './colour_schemes';
import { componentThemes } from './component_themes';
import { type TextStyle, type TextStyleName, textTheme } from './text_theme';
import { palette, shape, typography } from './theme_options';

export interface ThemeChoice {
  readonly smallScreen: boolean;
  /** Language code, such as "fr" or "zh_Hant". */
  readonly language: string;
}

/**
 * Creates the theme for Material UI. Its CSS variables come from the build (see theme_variables.ts), because creating
 * them takes a quarter of a second on a phone.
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
