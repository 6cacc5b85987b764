/** Installs Chromium unless it is already installed. Uses apt-get if possible, otherwise Playwright. */
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { findBrowser } from './find_browser';

const run = (command: string, args: string[]) => execFileSync(command, args, { stdio: 'inherit' });

if (!findBrowser()) {
  console.log('Installing Chromium for the tests …');
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    run('apt-get', ['update', '-qq']);
    run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium']);
  } else {
    run(process.execPath, ['node_modules/playwright-core/cli.js', 'install', 'chromium']);
  }
  if (!findBrowser())
    throw new Error('Chromium not found. Set the environment variable TAVOLEN_BROWSER to its path.');
}
