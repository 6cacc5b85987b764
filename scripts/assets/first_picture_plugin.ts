/**
 * Puts the welcome into index.html, as the app itself draws it first: a newcomer reads while the app is being fetched.
 * The style sheet then holds up nothing but the app.
 */
import { readFileSync } from 'node:fs';
import react from '@vitejs/plugin-react';
import { build, createServer, type Plugin } from 'vite';
import { supportedLanguages } from '../../src/l10n/locale.ts';
import { texts } from '../texts/texts_plugin.ts';
import { namedTypefaces, neededStyles } from './needed_styles.ts';
import { theme } from './theme_plugin.ts';

const folder = '/src/pages/start/first_picture';

async function drawWelcome(): Promise<Record<string, string>> {
  const server = await createServer({
    configFile: false,
    plugins: [react(), texts(), theme()],
    appType: 'custom',
    logLevel: 'error',
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  try {
    const { drawWelcome } = await server.ssrLoadModule(`${folder}/draw.tsx`);
    const pictures = supportedLanguages.map(async language => [language, await drawWelcome(language)]);
    return Object.fromEntries(await Promise.all(pictures));
  } finally {
    await server.close();
  }
}

/** The program that shows it, as one function `welcome.showWelcome`. */
async function writeProgram(): Promise<string> {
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

export function firstPicture(): Plugin {
  return {
    name: 'first_picture',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      async handler(page, { bundle = {} }) {
        const pictures = await drawWelcome();
        const ownStyles = new Set<string>();
        for (const [language, picture] of Object.entries(pictures)) {
          pictures[language] = picture.replace(/<style[^>]*>(.*?)<\/style>/gs, (_, css) => {
            ownStyles.add(css);
            return '';
          });
        }
        const sheets = Object.values(bundle).flatMap(file =>
          file.type === 'asset' && /(start|welcome)-[\w-]{8}\.css$/.test(file.fileName)
            ? `${file.source}`
            : [],
        );
        const css = sheets.join('');
        const markup = Object.values(pictures).join('');
        console.error(page.match(/preload.*/g), css.match(/@font-face.{0,300}/)?.[0]);
        const typefaces = namedTypefaces(css, readFileSync('index.html', 'utf8')).replace(
          /url\((["']?)(\.\/)?/g,
          'url($1./assets/',
        );
        const styles = typefaces + neededStyles([...ownStyles, css].join(''), markup);
        const data = JSON.stringify({ styles, pictures }).replaceAll('<', '\\u003c');

        const sheet = /\s*<link rel="stylesheet"[^>]*>/;
        const code = /\s*<script type="module"[^>]*src="([^"]+)"><\/script>/g;
        const files = Array.from(page.matchAll(code), ([, file]) => file);
        const show = `
    <script type="application/json" id="welcome">${data}</script>
    <script>
      ${await writeProgram()}
      var begin = welcome
        .showWelcome(() => JSON.parse(document.getElementById('welcome').textContent))
        .catch(console.error)
        .then(() => welcome.fetchCode(${JSON.stringify(files)}));
    </script>${sheet.exec(page)?.[0] ?? ''}
    <script type="module">
      await begin;
      await import(${JSON.stringify(files.at(-1))});
    </script>
  </body>`;
        return page
          .replace(sheet, '')
          .replace(code, '')
          .replace('</body>', () => show);
      },
    },
  };
}
