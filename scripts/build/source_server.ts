import { createServer, type ViteDevServer } from 'vite';

/** Starts a development server on a free port, for tests and measurements. */
export async function startSourceServer(): Promise<ViteDevServer> {
  const server = await createServer({
    // Separate from the cache of `npm run dev`, so that both servers can run at the same time.
    cacheDir: '.cache/vite_tests',
    server: { port: 0, host: '127.0.0.1' },
    logLevel: 'error',
  });
  return server.listen();
}
