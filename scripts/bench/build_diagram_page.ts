/*
 * Runs Vite in library mode without writing files, then joins the output in memory into one string
 * of code and one of CSS.
 */
import { fileURLToPath } from 'node:url';
import { build, type Rolldown } from 'vite';
import { sourcePlugins } from '../build/source_plugins';

/** Builds `diagram_page.tsx` and returns its script and its style sheet. */
export async function buildDiagramPage(): Promise<{ script: string; styles: string }> {
  const entry = fileURLToPath(new URL('./diagram_page.tsx', import.meta.url));
  // Vite returns an array with one output per format, here just `iife`. Library mode leaves
  // `process.env.NODE_ENV` in the code, and browsers have no `process`.
  const [result] = (await build({
    configFile: false,
    plugins: sourcePlugins(),
    logLevel: 'error',
    define: { 'process.env.NODE_ENV': '"production"' },
    build: { write: false, lib: { entry, formats: ['iife'], name: 'bench', cssFileName: 'bench' } },
  })) as Rolldown.RolldownOutput[];
  let script = '';
  let styles = '';
  for (const file of result?.output ?? []) {
    if (file.type === 'chunk') script += file.code;
    else if (file.fileName.endsWith('.css')) styles += file.source;
  }
  return { script, styles };
}
