/** Replaces Google's sign-in service in tests. The sign-in page has the links "Continue" and "Cancel". */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface SignInProvider {
  address: string;
  /** Google account that the next sign-in uses. */
  person: { id: string; email: string };
  stop(): void;
}

export async function startSignInProvider(): Promise<SignInProvider> {
  const server = createServer((request, response) => {
    const { pathname, searchParams } = new URL(request.url ?? '', 'http://provider');
    const answer = (type: string, body: string) =>
      response.writeHead(200, { 'Content-Type': type }).end(body);
    if (pathname === '/sign-in') {
      const back = (result: Record<string, string>) => {
        const address = new URL(searchParams.get('redirect_uri') ?? '');
        address.search = `${new URLSearchParams({ state: searchParams.get('state') ?? '', ...result })}`;
        return address.href.replaceAll('&', '&amp;');
      };
      const links = `<a href="${back({ code: 'code' })}">Continue</a>
        <a href="${back({ error: 'access_denied' })}">Cancel</a>`;
      return answer('text/html', `<title>Provider</title>${links}`);
    }
    if (pathname === '/token') {
      return answer('application/json', '{"access_token": "token", "token_type": "Bearer"}');
    }
    const { id, email } = provider.person;
    return answer('application/json', JSON.stringify({ sub: id, email, email_verified: true }));
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const provider: SignInProvider = {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    person: { id: '1', email: 'learner@example.com' },
    stop() {
      server.close();
      server.closeAllConnections();
    },
  };
  return provider;
}
