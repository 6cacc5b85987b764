/**
 * The theme's variables, as a style sheet and by the names that Material UI's components have for them. Only the build
 * runs this: see scripts/assets/theme_plugin.ts.
 */

import { createTheme } from '@mui/material/styles';
import { darkColorScheme, lightColorScheme } from './colour_schemes.ts';
import { SMALL_SCREEN, textTheme } from './text_theme.ts';
import { palette, shape, typography } from './theme_options.ts';

type Rules = Record<string, string | number>;

function fullTheme(smallScreen: boolean, language: string) {
  const text = textTheme(smallScreen, language);
  return createTheme({
    cssVariables: { colorSchemeSelector: 'data-theme' },
    colorSchemes: {
      light: { palette: palette(lightColorScheme) },
      dark: { palette: palette(darkColorScheme) },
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

/** What doesn't depend on the colour scheme. */
function rulesOf(smallScreen: boolean, language: string): Rules {
  const common = sheetsOf(smallScreen, language).filter(([selector]) => selector === ':root');
  return Object.assign({}, ...common.map(([, rules]) => rules));
}

const difference = (rules: Rules, from: Rules): Rules =>
  Object.fromEntries(Object.entries(rules).filter(([name, value]) => from[name] !== value));

function write(selector: string, rules: Rules): string {
  const lines = Object.entries(rules).map(
    ([name, value]) => `${name === 'colorScheme' ? 'color-scheme' : name}:${value}`,
  );
  return lines.length ? `${selector}{${lines.join(';')}}` : '';
}

/** By the names in the theme: `vars.palette.primary.main` is "var(--mui-palette-primary-main)". */
export const themeVariables = () => fullTheme(false, 'en').generateThemeVars();

/** Colours change with the page's `data-theme`, typefaces with its language, and sizes with the screen's. */
export function themeStyles(languages: Iterable<string>): string {
  const typefaces = (smallScreen: boolean) => {
    const usual = rulesOf(smallScreen, 'en');
    const ofOthers = [...languages].map(language =>
      write(`:root:lang(${language})`, difference(rulesOf(smallScreen, language), usual)),
    );
    return ofOthers.join('');
  };
  const smaller = difference(rulesOf(true, 'en'), rulesOf(false, 'en'));
  return [
    ...sheetsOf(false, 'en').map(([selector, rules]) => write(selector, rules)),
    typefaces(false),
    `@media (max-width:${SMALL_SCREEN}px){${write(':root', smaller)}${typefaces(true)}}`,
  ].join('\n');
}
