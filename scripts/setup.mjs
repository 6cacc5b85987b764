// Installs missing packages and generates the sounds. Runs before all npm commands that need them. Also installs the
// account server with --accounts, and Chromium with --browser.
// This file is plain JavaScript because the TypeScript tools may not be installed yet.
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = dirname(dirname(fileURLToPath(import.meta.url)));
const run = (command, args) => execFileSync(command, args, { cwd: root, stdio: 'inherit' });

const lockHash = createHash('sha256')
  .update(readFileSync(join(root, 'package-lock.json')))
  .digest('hex');
const stamp = join(root, 'node_modules', '.tavolen-lock');
const installed = existsSync(stamp) && readFileSync(stamp, 'utf8') === lockHash;
if (!installed) {
  console.log('Installing packages …');
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  writeFileSync(stamp, lockHash);
}

run(process.execPath, ['--import', 'tsx', 'scripts/assets/make_assets.ts']);
if (process.argv.includes('--browser')) {
  run(process.execPath, ['--import', 'tsx', 'scripts/browser/install_browser.ts']);
}
if (process.argv.includes('--accounts')) {
  run(process.execPath, ['--import', 'tsx', 'scripts/accounts/install_pocketbase.ts']);
}
