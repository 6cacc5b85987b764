/** Checks that each folder in src/ only imports from itself and from lower layers. */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

const data = ['theory', 'l10n', 'utils'];
const model = ['library', 'lessons', 'quizzes', 'blocks', ...data];
const services = ['backend', 'platform', ...model];
/** Folders from which each folder in src/ may import. Tests may import from all folders. */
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

/** Layers of src/backend/, from top to bottom. Files directly in src/backend/ form the lowest layer. */
const backendFolders = ['simulation', 'state', 'client', 'sync', 'storage', 'model', 'settings'];

const importPattern =
  /^\s*(?:import|export)\s+[^;'"]*?from\s+['"](\.[^'"]+)['"]|import\(\s*['"](\.[^'"]+)['"]/gm;

/** Returns a message for each forbidden import in a file: "audio/player.ts: audio must not import widgets". */
export function wrongImports(file: string, source: string): string[] {
  return [...source.matchAll(importPattern)]
    .map(match => relative('.', resolve(dirname(file), match[1] ?? match[2] ?? '')))
    .flatMap(target => wrongStep(file, target) ?? [])
    .map(step => `${file}: ${step}`);
}

function wrongStep(file: string, target: string): string | undefined {
  const [layer = '', folder = ''] = file.split('/');
  const [targetLayer = '', targetFolder = ''] = target.split('/');
  if (layer !== targetLayer) {
    const isWrong = allowed[layer]?.includes(targetLayer) === false;
    return isWrong ? `${layer} must not import ${targetLayer}` : undefined;
  }
  const isUpwards = layer === 'backend' && depthOf(targetFolder) < depthOf(folder);
  return isUpwards ? `${folder} must not import ${targetFolder}` : undefined;
}

function depthOf(backendFolder: string): number {
  const depth = backendFolders.indexOf(backendFolder);
  return depth < 0 ? backendFolders.length : depth;
}

export function checkImports(root = 'src'): string[] {
  return readdirSync(root, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
    .flatMap(file => wrongImports(file, readFileSync(join(root, file), 'utf8')));
}
