/** Generates the sound banks of the guitars and the sound effects of quizzes. Skips files that are up to date. */
import { execFileSync } from 'node:child_process';

for (const maker of ['soundfonts', 'sounds']) {
  execFileSync(process.execPath, ['--import', 'tsx', `scripts/assets/make_${maker}.ts`], {
    stdio: 'inherit',
  });
}
