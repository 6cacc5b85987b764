/** Options for `createTheme`, shared by the theme in the app and by the build, which generates its CSS variables. */

import type { TypographyVariantsOptions } from '@mui/material/styles';
import type { ColourScheme } from './colour_schemes';
import type { TextStyle, TextStyleName } from './text_theme';

export function palette(scheme: ColourScheme) {
  return {
    primary: { main: scheme.primary, dark: scheme.primaryStrong, contrastText: scheme.onPrimary },
    secondary: { main: scheme.secondary, contrastText: scheme.onSecondary },
    error: { main: scheme.error, contrastText: scheme.onError },
    // Colours of the less important of two buttons: dark in the light theme, light in the dark theme.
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

export const shape = { borderRadius: 8 };

export const typography = (text: Record<TextStyleName, TextStyle>): TypographyVariantsOptions => ({
  fontFamily: text.bodyMedium.fontFamily,
  ...text,
  // Text styles that Material UI's own components use, such as `h6` for dialog titles.
  h6: text.titleLarge,
  subtitle1: text.titleSmall,
  subtitle2: text.labelLarge,
  body1: text.bodyMedium,
  body2: text.bodySmall,
  button: { ...text.labelLarge, textTransform: 'none' },
  caption: text.labelMedium,
});
