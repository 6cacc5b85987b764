/** Starts PocketBase, the program of the account server, with the project's hooks and migrations. */
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { totalmem } from 'node:os';
import { resolve } from 'node:path';

interface ServerOptions {
  program: string;
  /** Folder for the server's data, such as accounts. */
  data: string;
  args: readonly string[];
  env?: NodeJS.ProcessEnv;
}

export function runPocketBase({ program, data, args, env = process.env }: ServerOptions): ChildProcess {
  // Only the user who starts the server may read learners' data.
  mkdirSync(data, { recursive: true, mode: 0o700 });
  // Unused memory is freed sooner once the server takes half of the machine's memory.
  const memoryLimit = { GOMEMLIMIT: `${Math.round(totalmem() / 2)}B` };
  return spawn(
    program,
    [
      ...args,
      `--dir=${resolve(data)}`,
      `--hooksDir=${resolve('server/hooks')}`,
      `--migrationsDir=${resolve('server/migrations')}`,
      '--automigrate=false',
      '--hooksWatch=false',
    ],
    { env: { ...memoryLimit, ...env }, stdio: ['ignore', 'ignore', 'inherit'] },
  );
}

/** Waits until the server answers requests. Throws an error if the server stops before that. */
export async function whenReady(server: ChildProcess, address: string): Promise<void> {
  while (server.exitCode === null && server.signalCode === null) {
    const answer = await fetch(new URL('api/health', address)).catch(() => undefined);
    if (answer?.ok) return;
    await new Promise(resolve => setTimeout(resolve, 50));
  }
  throw new Error('The account server did not start.');
}
