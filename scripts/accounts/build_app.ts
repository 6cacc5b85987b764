import { execFileSync } from 'node:child_process';
import { statSync } from 'node:fs';

/** Folder that contains a build of the app with accounts. Only tests use this build. */
export const appWithAccounts = '.cache/app_with_accounts';

/** Builds the app. `accountServer` is the account server's address, absolute or relative to the app's address. */
export function buildApp(accountServer?: string, folder = 'dist'): void {
  execFileSync(
    process.execPath,
    ['node_modules/vite/bin/vite.js', 'build', '--logLevel=warn', `--outDir=${folder}`],
    {
      stdio: 'inherit',
      env: {
        ...process.env,
        // Vitest sets NODE_ENV to "test", and Vite would then make a development build.
        NODE_ENV: 'production',
        ...(accountServer && { VITE_ACCOUNT_SERVER: accountServer }),
      },
    },
  );
}

/** Builds the app with a sign-in page, for tests. Does nothing if that build is newer than the one in dist/. */
export function updateAppWithAccounts(): void {
  const builtAt = (folder: string) =>
    statSync(`${folder}/index.html`, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (builtAt(appWithAccounts) <= builtAt('dist')) buildApp('.', appWithAccounts);
}
