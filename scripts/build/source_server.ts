import { createServer, type ViteDevServer } from 'vite';

/** Starts a development server on a free port, for tests and measurements. */
export async function startSourceServer(): Promise<ViteDevServer> {
  const server = await createServer({
    // With the default cache, this server would change packages that a running `npm run dev` uses.
    cacheDir: '.cache/vite_tests',
    server: { port: 0, host: '127.0.0.1' },
    logLevel: 'error',
  });
  return server.listen();
}
