/**
 * Generates the theme's CSS variables, and the object through which Material UI's components refer to them. Runs only
 * during the build: see scripts/assets/theme_plugin.ts.
 */

import { createTheme } from '@mui/material/styles';
import { colorChannel } from '@mui/system/colorManipulator';
import { type ColourScheme, darkColorScheme, lightColorScheme } from './colour_schemes.ts';
import { SMALL_SCREEN, textTheme } from './text_theme.ts';
import { palette, shape, typography } from './theme_options.ts';

type Rules = Record<string, string | number>;

/** Adds channels, such as "177 116 87", to our own colours. Material UI only adds them to its own colours. */
const paletteWithChannels = (scheme: ColourScheme) => ({
  ...palette(scheme),
  onSurfaceChannel: colorChannel(scheme.onSurface),
  correctChannel: colorChannel(scheme.correct),
});

function fullTheme(smallScreen: boolean, language: string) {
  const text = textTheme(smallScreen, language);
  return createTheme({
    cssVariables: { colorSchemeSelector: 'data-theme' },
    colorSchemes: {
      light: { palette: paletteWithChannels(lightColorScheme) },
      dark: { palette: paletteWithChannels(darkColorScheme) },
    },
    shape,
    letterSpacing: Object.fromEntries(
      Object.entries(text).map(([name, style]) => [name, style.letterSpacing]),
    ),
    typography: typography(text),
  });
}

const sheetsOf = (smallScreen: boolean, language: string): [string, Rules][] =>
  fullTheme(smallScreen, language).generateStyleSheets().flatMap(Object.entries);

/** Returns the CSS variables that are the same in the light and the dark theme, such as fonts. */
function commonRules(smallScreen: boolean, language: string): Rules {
  const common = sheetsOf(smallScreen, language).filter(([selector]) => selector === ':root');
  return Object.assign({}, ...common.map(([, rules]) => rules));
}

/** Returns the CSS variables whose values differ from `base`. */
const difference = (rules: Rules, base: Rules): Rules =>
  Object.fromEntries(Object.entries(rules).filter(([name, value]) => base[name] !== value));

function write(selector: string, rules: Rules): string {
  const lines = Object.entries(rules).map(
    ([name, value]) => `${name === 'colorScheme' ? 'color-scheme' : name}:${value}`,
  );
  return lines.length ? `${selector}{${lines.join(';')}}` : '';
}

/** Returns references to the theme's CSS variables: `palette.primary.main` is "var(--mui-palette-primary-main)". */
export const themeVariables = () => fullTheme(false, 'en').generateThemeVars();

/** Returns a style sheet with colours for each theme, fonts for each language and font sizes for each screen width. */
export function themeStyles(languages: Iterable<string>): string {
  const typefaces = (smallScreen: boolean) => {
    const usual = commonRules(smallScreen, 'en');
    const ofOthers = [...languages].map(language =>
      write(`:root:lang(${language})`, difference(commonRules(smallScreen, language), usual)),
    );
    return ofOthers.join('');
  };
  const smaller = difference(commonRules(true, 'en'), commonRules(false, 'en'));
  return [
    ...sheetsOf(false, 'en').map(([selector, rules]) => write(selector, rules)),
    typefaces(false),
    `@media (max-width:${SMALL_SCREEN}px){${write(':root', smaller)}${typefaces(true)}}`,
  ].join('\n');
}
