import { createServer } from 'vite';
import { sourcePlugins } from './source_plugins.ts';

type ImportModule = (path: string) => Promise<Record<string, unknown>>;

/**
 * Runs `work` with a function that imports the app's modules in Node.js, including virtual modules such as the texts.
 * Paths start at the project's folder: "/src/l10n/texts.ts".
 */
export async function withModules<T>(work: (importModule: ImportModule) => Promise<T>): Promise<T> {
  const server = await createServer({
    configFile: false,
    // With the default cache, this server would delete packages that a running `npm run dev` uses.
    cacheDir: '.cache/vite_modules',
    plugins: sourcePlugins(),
    appType: 'custom',
    // Errors reach the caller as exceptions. Vite would print them a second time.
    logLevel: 'silent',
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  try {
    return await work(path => server.ssrLoadModule(path));
  } finally {
    await server.close();
  }
}
