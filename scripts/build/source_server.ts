import { createServer, type ViteDevServer } from 'vite';

/** Starts a development server on a free port, for tests and measurements. */
export async function startSourceServer(): Promise<ViteDevServer> {
  const server = await createServer({
    // Separate from the cache of `npm run dev`, so that both servers can run at the same time.
    cacheDir: '.cache/vite_tests',
    // Pages don't reload when a file changes. Otherwise, a test would fail if somebody edited the code while it runs.
    server: { port: 0, host: '127.0.0.1', watch: null, hmr: false },
    logLevel: 'error',
  });
  return server.listen();
}
