/**
 * Finds PocketBase, the program of the account server: at the path in the environment variable POCKETBASE, on PATH, or
 * in the project's folder.
 */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { resolve } from 'node:path';

export const pocketBaseFolder = resolve('.cache/pocketbase');

export function findPocketBase(): string | undefined {
  const setting = process.env.POCKETBASE;
  if (setting) return existsSync(setting) ? resolve(setting) : undefined;
  // Accepts only version 0.40, because other versions may not support the hooks and migrations in server/.
  const onPath = spawnSync('pocketbase', ['--version'], { encoding: 'utf8' });
  if (onPath.stdout?.includes(' 0.40.')) return 'pocketbase';
  return ['bin/pocketbase', 'bin/pocketbase.exe', 'Scripts/pocketbase.exe']
    .map(file => resolve(pocketBaseFolder, file))
    .find(existsSync);
}
