/**
 * Adds the first welcome page to index.html as plain HTML, so that new learners can read it while the app is loading.
 * Moves the app's style sheet and scripts to the end of index.html, so that they don't delay the welcome page.
 */
import { readFileSync } from 'node:fs';
import { build, type Plugin, type Rolldown } from 'vite';
import { folderOf, supportedLanguages } from '../../src/l10n/locale.ts';
import type { Welcome } from '../../src/pages/start/first_picture/show.ts';
import { withModules } from '../build/module_server.ts';
import { neededStyles, preloadedFontFaces } from './needed_styles.ts';

const folder = '/src/pages/start/first_picture';

/** Renders the first welcome page as HTML in each language, with the `<style>` elements of Material UI's components. */
function drawWelcome(): Promise<Record<string, string>> {
  return withModules(async importModule => {
    const { drawWelcome } = (await importModule(
      `${folder}/draw.tsx`,
    )) as typeof import('../../src/pages/start/first_picture/draw.tsx');
    const pages = supportedLanguages.map(async language => [language, await drawWelcome(language)]);
    return Object.fromEntries(await Promise.all(pages));
  });
}

/** Bundles show.ts into a script that creates a global object `welcome` with the functions of show.ts. */
async function bundleScript(): Promise<string> {
  const built = await build({
    configFile: false,
    logLevel: 'error',
    build: {
      write: false,
      target: 'es2022',
      lib: { entry: `.${folder}/show.ts`, formats: ['iife'], name: 'welcome' },
    },
  });
  const [{ output }] = built as unknown as [{ output: [{ code: string }] }];
  return output[0].code;
}

/** Returns the HTML of the first welcome page in each language, and one style sheet for all languages. */
async function makePictures(sheet: string): Promise<Omit<Welcome, 'texts'>> {
  const componentStyles = new Set<string>();
  const html = await drawWelcome();
  for (const [language, page] of Object.entries(html)) {
    html[language] = page.replace(/<style[^>]*>(.*?)<\/style>/gs, (_, css) => {
      componentStyles.add(css);
      return '';
    });
  }
  const styles = neededStyles([...componentStyles, sheet].join(''), Object.values(html).join(''));
  // Font paths in the style sheet are relative to assets/. In index.html, they must be relative to the page.
  const typefaces = preloadedFontFaces(sheet, readFileSync('index.html', 'utf8'));
  return { styles: typefaces.replace(/url\((["']?)(\.\/)?/g, 'url($1./assets/') + styles, html };
}

/** Returns the file with the texts of a language, or undefined for English, whose texts are part of the app's code. */
function textsOf(language: string, files: readonly string[]): string | undefined {
  const name = new RegExp(`/texts_${folderOf(language)}-[\\w-]{8}\\.js$`);
  return files.find(file => name.test(file));
}

/** Returns the scripts and style sheets that the home page needs in addition to the `common` files. */
function homePageFiles(bundle: Rolldown.OutputBundle, common: readonly string[]): string[] {
  const chunks = Object.values(bundle).filter(file => file.type === 'chunk');
  const entry = chunks.find(({ facadeModuleId }) => facadeModuleId?.endsWith('/home_page.tsx'));
  if (!entry) throw new Error('The build has no separate script for the home page');
  const needed = chunks.filter(({ fileName }) => [entry.fileName, ...entry.imports].includes(fileName));
  return needed
    .flatMap(({ fileName, viteMetadata }) => [fileName, ...(viteMetadata?.importedCss ?? [])])
    .map(file => `./${file}`)
    .filter(file => !common.includes(file));
}

export function firstPicture(): Plugin {
  return {
    name: 'first_picture',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      async handler(page, { bundle = {} }) {
        const link = /\s*<link rel="stylesheet"[^>]*href="\.\/([^"]+)"[^>]*>/;
        const [sheetLink = '', sheetName = ''] = link.exec(page) ?? [];
        const sheet = bundle[sheetName];
        if (sheet?.type !== 'asset') throw new Error("index.html doesn't link the app's style sheet");
        const script = /\s*<script type="module"[^>]*src="([^"]+)"><\/script>/g;
        const files = Array.from(page.matchAll(script), ([, file = '']) => file);

        const home = homePageFiles(bundle, [...files, `./${sheetName}`]);
        const texts = supportedLanguages.map(language => [language, textsOf(language, Object.keys(bundle))]);
        const welcome = { ...(await makePictures(`${sheet.source}`)), texts: Object.fromEntries(texts) };
        const data = JSON.stringify(welcome).replaceAll('<', '\\u003c');
        const program = `  <script>
      ${await bundleScript()}
      const code = ${JSON.stringify(files)};
      // Learners who have used the app before start with the home page.
      if (!welcome.isNewLearner()) {
        code.push(...${JSON.stringify(home)});
        welcome.fetchCode(code);
      }
    </script>
  </head>`;
        const ending = `
    <script type="application/json" id="welcome">${data}</script>
    <script>
      const shown =
        welcome.isNewLearner() &&
        welcome
          .showWelcome(() => JSON.parse(document.getElementById('welcome').textContent))
          .catch(console.error)
          .then(() => welcome.fetchCode(code));
    </script>${sheetLink}
    <script type="module">
      await shown;
      await welcome.runCode(code);
    </script>
  </body>`;
        return page
          .replace(sheetLink, '')
          .replace(script, '')
          .replace('</head>', () => program)
          .replace('</body>', () => ending);
      },
    },
  };
}
