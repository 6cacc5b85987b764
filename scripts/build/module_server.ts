import { createServer } from 'vite';
import { sourcePlugins } from './source_plugins.ts';

type ImportModule = (path: string) => Promise<Record<string, unknown>>;

/**
 * Lets `work` import modules of the project in Node.js, with everything that Vite adds to them, such as the texts.
 * Paths begin at the project's folder: "/src/l10n/texts.ts".
 */
export async function withModules<T>(work: (importModule: ImportModule) => Promise<T>): Promise<T> {
  const server = await createServer({
    configFile: false,
    // In the default folder this server would delete the packages that a running `npm run dev` has prepared.
    cacheDir: '.cache/vite_modules',
    plugins: sourcePlugins(),
    appType: 'custom',
    logLevel: 'error',
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  try {
    return await work(path => server.ssrLoadModule(path));
  } finally {
    await server.close();
  }
}
