/** Holds the direction of imports: a layer imports only from itself and from the layers below it. */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

/** What each folder of src/ may import besides itself. Tests and type-only imports are free. */
const model = ['enums', 'types', 'utils'];
const services = ['audio', 'backend', 'l10n', 'library', 'platform', ...model];
const allowed: Record<string, readonly string[]> = {
  pages: ['lessons', 'widgets', 'theme', ...services],
  lessons: ['pages', 'widgets', 'theme', ...services],
  widgets: ['theme', ...services],
  theme: ['platform', 'utils'],
  audio: ['backend', 'l10n', 'library', 'platform', ...model],
  backend: ['l10n', 'library', 'platform', ...model],
  l10n: ['platform', ...model],
  library: model,
  types: model,
  enums: model,
  utils: model,
  platform: ['utils'],
};

const importPattern =
  /^\s*(?:import|export)\s+(?!type\b)[^;'"]*?from\s+['"](\.[^'"]+)['"]|import\(\s*['"](\.[^'"]+)['"]/gm;

/** The imports of one file that go against the arrow, as "from → to" pairs of folders. */
export function wrongImports(file: string, source: string): string[] {
  const layer = file.split('/')[0] ?? '';
  const may = allowed[layer];
  if (!may) return [];
  return [...source.matchAll(importPattern)]
    .map(match => relative('.', resolve(dirname(file), match[1] ?? match[2] ?? '')).split('/')[0] ?? '')
    .filter(target => target !== layer && !may.includes(target))
    .map(target => `${file}: ${layer} must not import ${target}`);
}

export function checkImports(root = 'src'): string[] {
  return readdirSync(root, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
    .flatMap(file => wrongImports(file, readFileSync(join(root, file), 'utf8')));
}
