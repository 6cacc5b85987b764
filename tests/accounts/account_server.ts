/**
 * Starts an empty account server for unit tests and browser tests:
 *
 *     describe.skipIf(noAccountServer)('…', () => {
 *       let server: AccountServer;
 *       beforeAll(async () => { server = await startAccountServer(); });
 *       afterAll(() => server.stop());
 *       …
 *       new PocketBase(server.address)
 *       const { links } = await server.mail.mailTo('learner@example.com', /reset/i);
 *       server.provider.person = { id: '7', email: 'other@example.com' };  // signs in with Google next
 *
 * To open the app in a browser, call `updateAppWithAccounts()` first, and then `page.goto(server.address)`.
 * `npx tsx scripts/accounts/install_pocketbase.ts` installs PocketBase, the program of the account server.
 */
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { type AddressInfo, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { appWithAccounts } from '../../scripts/accounts/build_app';
import { findPocketBase } from '../../scripts/accounts/find_pocketbase';
import { runPocketBase, whenReady } from '../../scripts/accounts/run_pocketbase';
import { type MailSink, startMailSink } from './mail_sink';
import { type SignInProvider, startSignInProvider } from './sign_in_provider';

export interface Answer {
  status: number;
  // biome-ignore lint/suspicious/noExplicitAny: tests read any property of the response
  body: any;
}

export interface AccountServer {
  /** Address of the account server, which also serves the app. Ends with a slash. */
  address: string;
  mail: MailSink;
  provider: SignInProvider;
  /** Sends a request directly to the server. Needed for requests that PocketBase's client would never send. */
  call(method: string, path: string, body?: unknown, token?: string): Promise<Answer>;
  stop(): Promise<void>;
}

/** True if tests with accounts are skipped because PocketBase isn't installed. In CI, these tests fail instead. */
export const noAccountServer = !process.env.CI && !findPocketBase();

/** Starts an account server for tests. `env` overrides the server's environment variables. */
export async function startAccountServer(env: Record<string, string> = {}): Promise<AccountServer> {
  const program = findPocketBase();
  if (!program) throw new Error('PocketBase is missing. Run: npx tsx scripts/accounts/install_pocketbase.ts');
  const port = await freePort();
  const address = `http://127.0.0.1:${port}/`;
  const data = mkdtempSync(join(tmpdir(), 'tavolen-accounts-'));
  const [mail, provider] = await Promise.all([startMailSink(), startSignInProvider()]);
  const server = runPocketBase({
    program,
    data,
    args: ['serve', `--http=127.0.0.1:${port}`],
    env: {
      PATH: process.env.PATH,
      TAVOLEN_APP: resolve(appWithAccounts),
      TAVOLEN_ADDRESS: address,
      TAVOLEN_LEARNERS_PER_ADDRESS: '100000',
      SMTP_HOST: '127.0.0.1',
      SMTP_PORT: `${mail.port}`,
      GOOGLE_CLIENT_ID: 'tavolen',
      GOOGLE_CLIENT_SECRET: 'secret',
      GOOGLE_AUTH_URL: `${provider.address}/sign-in`,
      GOOGLE_TOKEN_URL: `${provider.address}/token`,
      GOOGLE_USER_URL: `${provider.address}/person`,
      ...env,
    },
  });
  const stop = async () => {
    if (server.exitCode === null && server.signalCode === null) {
      server.kill();
      await once(server, 'exit');
    }
    mail.stop();
    provider.stop();
    rmSync(data, { recursive: true, force: true, maxRetries: 5, retryDelay: 200 });
  };
  try {
    await whenReady(server, address);
  } catch (error) {
    await stop();
    throw error;
  }
  const call: AccountServer['call'] = async (method, path, body, token = '') => {
    const response = await fetch(new URL(`api/${path}`, address), {
      method,
      headers: { 'Content-Type': 'application/json', Authorization: token },
      body: body === undefined ? null : JSON.stringify(body),
    });
    const text = await response.text();
    return { status: response.status, body: text && JSON.parse(text) };
  };
  return { address, mail, provider, call, stop };
}

async function freePort(): Promise<number> {
  const server = createServer();
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  await once(server, 'close');
  return port;
}
