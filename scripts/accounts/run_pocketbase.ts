/** Starts the account server's program with what makes it ours. */
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { resolve } from 'node:path';

interface ServerOptions {
  program: string;
  /** Where accounts are kept. */
  data: string;
  args: readonly string[];
  env?: NodeJS.ProcessEnv;
}

export function runPocketBase({ program, data, args, env = process.env }: ServerOptions): ChildProcess {
  // Nobody else on the machine reads what learners have.
  mkdirSync(data, { recursive: true, mode: 0o700 });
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
    { env, stdio: ['ignore', 'ignore', 'inherit'] },
  );
}

/** Waits until a server answers; fails when it ends before. */
export async function whenReady(server: ChildProcess, address: string): Promise<void> {
  while (server.exitCode === null && server.signalCode === null) {
    const answer = await fetch(new URL('api/health', address)).catch(() => undefined);
    if (answer?.ok) return;
    await new Promise(resolve => setTimeout(resolve, 50));
  }
  throw new Error('The account server did not start.');
}
