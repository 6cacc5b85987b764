/** Holds the direction of imports: a layer imports only from itself and from the layers below it. */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

/** What each folder of src/ may import besides itself. Tests are free. */
const data = ['theory', 'l10n', 'utils'];
const model = ['library', 'lessons', 'quizzes', 'blocks', ...data];
const services = ['backend', 'platform', ...model];
const allowed: Record<string, readonly string[]> = {
  pages: ['widgets', 'audio', 'theme', ...services],
  widgets: ['audio', 'theme', ...services],
  theme: ['backend', 'platform', 'utils'],
  audio: services,
  backend: ['platform', ...model],
  lessons: ['quizzes', 'blocks', ...data],
  quizzes: ['blocks', ...data],
  blocks: data,
  library: data,
  theory: ['l10n', 'utils'],
  l10n: ['platform', 'utils'],
  platform: ['utils'],
  utils: [],
};

const importPattern =
  /^\s*(?:import|export)\s+[^;'"]*?from\s+['"](\.[^'"]+)['"]|import\(\s*['"](\.[^'"]+)['"]/gm;

/** The imports of one file that go against the arrow, as one line each. */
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
