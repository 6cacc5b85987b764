/** Generates the theme's CSS variables during the build, because phones would need a quarter of a second for them. */
import type { Plugin } from 'vite';
import { localeFromStr, supportedLanguages } from '../../src/l10n/locale.ts';
import { themeStyles, themeVariables } from '../../src/theme/theme_variables.ts';

const names = 'virtual:theme_variables';
const styles = `${names}.css`;

export function theme(): Plugin {
  return {
    name: 'theme',
    resolveId: id => (id === names || id === styles ? `\0${id}` : undefined),
    load(id) {
      if (id === `\0${names}`) return `export default ${JSON.stringify(themeVariables())}`;
      if (id === `\0${styles}`)
        return themeStyles(new Set(supportedLanguages.map(name => localeFromStr(name).language)));
      return undefined;
    },
  };
}
