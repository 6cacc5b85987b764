/**
 * Starts two servers for the browser tests. One serves the built app from a subfolder, because the app must work in any
 * folder of a website. The other is a development server for the pages in tests/pages/.
 */
import { preview } from 'vite';
import type { TestProject } from 'vitest/node';
import { startSourceServer } from '../scripts/build/source_server';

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
  const sources = await startSourceServer();
  // Compiles the modules before the first test. On a busy machine, this could take longer than a test may take.
  await sources.warmupRequest('/tests/pages/any_page.tsx');
  await sources.waitForRequestsIdle();
  project.provide('builtApp', built.resolvedUrls?.local[0] ?? '');
  project.provide('sources', sources.resolvedUrls?.local[0] ?? '');
  return async () => {
    await Promise.all([built.close(), sources.close()]);
  };
}
