/** Runs every program that makes assets; each skips its work when its output is up to date. */
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';

for (const maker of ['soundfonts', 'sounds']) {
  const script = `scripts/assets/make_${maker}.ts`;
  if (existsSync(script)) execFileSync(process.execPath, ['--import', 'tsx', script], { stdio: 'inherit' });
}
