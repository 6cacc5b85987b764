import { expect, test, vi } from 'vitest';
import { install, phone, server } from '../simulation/two_devices';

test("signing in replaces the previous learner's settings with the defaults", async () => {
  const client = await install(phone);
  phone.LocalSettings.diagramLefty.change(true);
  client.logout();

  server.users.set('token of Ben', 'ben');
  const signIn = { token: 'token of Ben', record: { id: 'ben' } };
  vi.stubGlobal('fetch', async (address: string, options: RequestInit) =>
    address.endsWith('/auth-with-password') ? Response.json(signIn) : server.fetch(address, options),
  );
  await client.login('ben@example.com', 'long enough');
  expect(phone.LocalSettings.diagramLefty.value).toBe(false);
});
