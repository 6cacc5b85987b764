import { createServer, type ViteDevServer } from 'vite';

/** Starts a development server for tests and measurements, at any free port. */
export async function startSourceServer(): Promise<ViteDevServer> {
  const server = await createServer({
    // In the default folder this server would change the packages that a running `npm run dev` has prepared.
    cacheDir: '.cache/vite_tests',
    server: { port: 0, host: '127.0.0.1' },
    logLevel: 'error',
  });
  return server.listen();
}
