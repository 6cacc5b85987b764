/** Runs every program that makes assets; each skips its work when its output is up to date. */
import { execFileSync } from 'node:child_process';

for (const maker of ['soundfonts', 'sounds']) {
  execFileSync(process.execPath, ['--import', 'tsx', `scripts/assets/make_${maker}.ts`], {
    stdio: 'inherit',
  });
}
