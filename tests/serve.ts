/**
 * Serves the app to the browser tests: the built one under a folder of its own, as a static web server would,
 * and the sources by the development server for pages that exist only in development.
 */
import { createServer, preview } from 'vite';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  export interface ProvidedContext {
    builtApp: string;
    sources: string;
  }
}

export default async function serve(project: TestProject) {
  const built = await preview({
    base: '/some/folder/',
    preview: { port: 0, host: '127.0.0.1' },
    logLevel: 'warn',
  });
  const sources = await createServer({
    // A folder of its own: a development server that runs meanwhile would rewrite the shared one.
    cacheDir: '.cache/vite_tests',
    server: { port: 0, host: '127.0.0.1' },
    logLevel: 'warn',
  });
  await sources.listen();
  project.provide('builtApp', built.resolvedUrls?.local[0] ?? '');
  project.provide('sources', sources.resolvedUrls?.local[0] ?? '');
  return async () => {
    await Promise.all([built.close(), sources.close()]);
  };
}
