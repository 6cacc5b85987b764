import { execFileSync } from 'node:child_process';

/** Where the tests find the app as it is built for a server with accounts. */
export const appWithAccounts = '.cache/app_with_accounts';

/** Builds the app. `accountServer` is an address, which may be relative to the app's own. */
export function buildApp(accountServer?: string, folder = 'dist'): void {
  execFileSync(
    process.execPath,
    ['node_modules/vite/bin/vite.js', 'build', '--logLevel=warn', `--outDir=${folder}`],
    {
      stdio: 'inherit',
      env: accountServer ? { ...process.env, VITE_ACCOUNT_SERVER: accountServer } : process.env,
    },
  );
}
