/** Generates the theme's CSS variables during the build. On phones, this would take a quarter of a second. */
import type { Plugin } from 'vite';
import { localeFromStr, supportedLanguages } from '../../src/l10n/locale.ts';
import { themeStyles, themeVariables } from '../../src/theme/theme_variables.ts';

const names = 'virtual:theme_variables';
const styles = `${names}.css`;

/** File of Material UI that creates CSS variables in the browser. `createTheme` imports the file, but never uses it. */
const unusedCode = '/@mui/material/styles/createThemeWithVars.mjs';

export function theme(): Plugin {
  return {
    name: 'theme',
    resolveId: id => (id === names || id === styles ? `\0${id}` : undefined),
    load(id) {
      if (id === `\0${names}`) return `export default ${JSON.stringify(themeVariables())}`;
      if (id === `\0${styles}`)
        return themeStyles(new Set(supportedLanguages.map(name => localeFromStr(name).language)));
      // Replaces unused code of Material UI with an empty function, which makes the first load 4 kB smaller.
      if (id.endsWith(unusedCode)) return 'export default () => {}';
      return undefined;
    },
  };
}
