/** Installs the account server's program inside the project when none is found. Without it the app has no accounts. */
import { spawnSync } from 'node:child_process';
import { findPocketBase, pocketBaseFolder } from './find_pocketbase';

const pips = [
  ['pip'],
  ['pip3'],
  ['python3', '-m', 'pip'],
  ['python', '-m', 'pip'],
  ['py', '-m', 'pip'],
] as const;

function install(): void {
  console.log('Installing the account server …');
  const complaints = new Set<string>();
  for (const [command, ...args] of pips) {
    const { error, stderr } = spawnSync(
      command,
      [
        ...args,
        'install',
        '--quiet',
        '--upgrade',
        '--no-deps',
        '--only-binary=:all:',
        '--require-hashes',
        '--requirement=server/requirements.txt',
        `--target=${pocketBaseFolder}`,
      ],
      {
        encoding: 'utf8',
        // Whatever keeps a machine's own Python packages untouched: a folder in the project is none of them.
        env: {
          ...process.env,
          PIP_BREAK_SYSTEM_PACKAGES: '1',
          PIP_REQUIRE_VIRTUALENV: '0',
          PIP_USER: '0',
          PIP_DISABLE_PIP_VERSION_CHECK: '1',
        },
      },
    );
    if (findPocketBase()) return;
    complaints.add(error ? `${command}: ${error.message}` : stderr.trim());
  }
  console.log([...complaints].join('\n'));
}

if (!findPocketBase() && !process.env.POCKETBASE) install();
if (!findPocketBase()) {
  console.log(
    'There is no account server, so Tavolen runs without accounts. To have them, install PocketBase 0.40.6 ' +
      'and name its program in the setting POCKETBASE, or install Python with pip.',
  );
}
