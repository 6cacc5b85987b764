import { execFileSync } from 'node:child_process';
import { statSync } from 'node:fs';

/** Folder of the app that tests open on an account server. */
export const appWithAccounts = '.cache/app_with_accounts';

/** Builds the app. `accountServer` is an address, which may be relative to the app's own. */
export function buildApp(accountServer?: string, folder = 'dist'): void {
  execFileSync(
    process.execPath,
    ['node_modules/vite/bin/vite.js', 'build', '--logLevel=warn', `--outDir=${folder}`],
    {
      stdio: 'inherit',
      env: {
        ...process.env,
        // Vitest sets "test", with which Vite would build the app for development.
        NODE_ENV: 'production',
        ...(accountServer && { VITE_ACCOUNT_SERVER: accountServer }),
      },
    },
  );
}

/** Builds the app for tests with accounts, unless its build is newer than the one without accounts. */
export function updateAppWithAccounts(): void {
  const builtAt = (folder: string) =>
    statSync(`${folder}/index.html`, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (builtAt(appWithAccounts) <= builtAt('dist')) buildApp('.', appWithAccounts);
}
