/** Runs all checks and tests of the project, and prints how many passed, failed or were skipped. */
import { execFileSync, spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { appWithAccounts, buildApp } from '../accounts/build_app';
import { buildDiagramPage } from '../bench/build_diagram_page';
import { checkImports } from './check_imports';

// The first two entries are Node and this script, so a longer list means that the caller passed
// arguments.
if (process.argv.length > 2) {
  console.error('`npm test` always runs all tests. To run one file, use: npx vitest run --project unit NAME');
  process.exit(1);
}

let passed = 0;
let failed = 0;
let skipped = 0;

/**
 * Counts a check as one pass or one failure. Errors end here, whether `body` throws or returns a
 * promise that rejects, so the later checks still run.
 */
async function check(name: string, body: () => unknown): Promise<void> {
  const start = Date.now();
  try {
    await body();
    passed++;
    console.log(`✓ ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)`);
  } catch (error) {
    failed++;
    console.log(`✗ ${name}: ${error instanceof Error ? error.message : error}`);
  }
}

/**
 * Throws if the program exits with a code other than 0, which is how `check` notices the failure.
 */
const node = (...args: string[]) => execFileSync(process.execPath, args, { stdio: 'inherit' });

function runVitest(project: string): void {
  const report = `.cache/tests/${project}.json`;
  // Without this, a run that ends before writing its report would be counted with the results of
  // an earlier run. With the old file gone, reading the report throws, and the loop at the end
  // counts one failure.
  rmSync(report, { force: true });
  // Unlike `execFileSync`, this doesn't throw when tests fail, so the report can still be read.
  const { status } = spawnSync(
    process.execPath,
    [
      'node_modules/vitest/vitest.mjs',
      'run',
      '--project',
      project,
      '--reporter=default',
      '--reporter=json',
      `--outputFile.json=${report}`,
    ],
    { stdio: 'inherit' },
  );
  const counts = JSON.parse(readFileSync(report, 'utf8'));
  passed += counts.numPassedTests;
  failed += counts.numFailedTests;
  for (const { assertionResults } of counts.testResults) {
    for (const { status, fullName } of assertionResults) {
      // This `status` belongs to a single test and hides the exit code of the same name, which is
      // needed again after the loops.
      if (status !== 'skipped') continue;
      skipped++;
      console.log(`↓ skipped: ${fullName}`);
    }
  }
  // Counts a test file that can't be loaded as a failure, because Vitest reports no failed test in this case.
  if (status !== 0 && counts.numFailedTests === 0) failed++;
}

mkdirSync('.cache/tests', { recursive: true });
await check('types', () => node('node_modules/typescript/bin/tsc', '-p', '.'));
await check('format and lint', () =>
  node('node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings', '.'),
);
await check('direction of imports', () => {
  const wrong = checkImports();
  if (wrong.length > 0) throw new Error(`\n${wrong.join('\n')}`);
});
await check('texts', () => node('--import', 'tsx', 'scripts/texts/check_texts.ts'));
await check('build', () => buildApp());
await check('build with accounts', () => buildApp('.', appWithAccounts));
await check('build of the benchmark', buildDiagramPage);
for (const project of ['unit', 'browser']) {
  try {
    runVitest(project);
  } catch (error) {
    failed++;
    console.log(`✗ ${project} tests: ${error}`);
  }
}

console.log(`\n${passed} passed, ${failed} failed${skipped > 0 ? `, ${skipped} skipped` : ''}`);
process.exitCode = failed === 0 ? 0 : 1;
