/** Who may read and write what on a real server. */
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { schemas } from '../src/backend/storage/schemas';
import { type AccountServer, noAccountServer, startAccountServer } from '../tests/accounts/account_server';

interface Learner {
  id: string;
  token: string;
  /** Their one lesson status. */
  record: string;
}

describe.skipIf(noAccountServer)('account server', () => {
  let server: AccountServer;
  let owner: Learner;
  let stranger: Learner;

  async function signUp(email: string, lesson: string): Promise<Learner> {
    const password = 'long enough';
    await server.call('POST', 'collections/users/records', { email, password, passwordConfirm: password });
    const { body } = await server.call('POST', 'collections/users/auth-with-password', {
      identity: email,
      password,
    });
    const { token, record: user } = body;
    const saved = await server.call(
      'POST',
      'collections/lesson_status/records',
      { user: user.id, lesson },
      token,
    );
    return { id: user.id, token, record: saved.body.id };
  }

  beforeAll(async () => {
    server = await startAccountServer();
    owner = await signUp('owner@example.com', 'Lesson.first');
    stranger = await signUp('stranger@example.com', 'Lesson.second');
  });
  afterAll(() => server?.stop());

  const records = 'collections/lesson_status/records';
  const batch = (method: string, url: string, body?: unknown) => ({
    requests: [{ method, url: `/api/${url}`, body }],
  });

  it.each<[what: string, status: number, act: () => [method: string, path: string, body?: unknown]]>([
    ['views a record', 404, () => ['GET', `${records}/${owner.record}`]],
    ['views an account', 404, () => ['GET', `collections/users/records/${owner.id}`]],
    ['creates for another', 400, () => ['POST', records, { user: owner.id, lesson: 'Lesson.x' }]],
    ['edits', 404, () => ['PATCH', `${records}/${owner.record}`, { lesson: 'Lesson.x' }]],
    ['takes over', 404, () => ['PATCH', `${records}/${owner.record}`, { user: stranger.id }]],
    ['pushes away', 404, () => ['PATCH', `${records}/${stranger.record}`, { user: owner.id }]],
    ['pushes away by adding', 404, () => ['PATCH', `${records}/${stranger.record}`, { 'user+': owner.id }]],
    ['deletes a record', 404, () => ['DELETE', `${records}/${owner.record}`]],
    ['deletes an account', 404, () => ['DELETE', `collections/users/records/${owner.id}`]],
    ['creates in a batch', 400, () => ['POST', 'batch', batch('POST', records, { user: owner.id })]],
    ['edits in a batch', 404, () => ['POST', 'batch', batch('PATCH', `${records}/${owner.record}`, {})]],
    [
      'replaces in a batch',
      404,
      () => ['POST', 'batch', batch('PUT', records, { id: owner.record, user: stranger.id })],
    ],
    [
      'pushes away in a batch',
      404,
      () => ['POST', 'batch', batch('PUT', records, { id: stranger.record, user: owner.id })],
    ],
    ['deletes in a batch', 404, () => ['POST', 'batch', batch('DELETE', `${records}/${owner.record}`)]],
    [
      'filters by other collections',
      403,
      () => ['GET', `${records}?filter=(@collection.users.email~'owner')`],
    ],
  ])('refuses a stranger who %s', async (_, status, act) => {
    const [method, path, body] = act();
    const answer = await server.call(method, path, body, stranger.token);
    const refusal = answer.body.data?.requests?.[0].response ?? answer;
    expect(refusal.status).toBe(status);
    const untouched = await server.call('GET', `${records}?expand=user`, undefined, owner.token);
    expect(untouched.body.items).toMatchObject([
      { id: owner.record, user: owner.id, lesson: 'Lesson.first' },
    ]);
  });

  it.each([
    '',
    "?filter=(lesson='Lesson.first')",
    "?filter=(user.email~'owner')",
    '?filter=(id!="" || user!="")',
    '?expand=user.lesson_status_via_user',
    '?sort=user.email',
  ])('lists only what is the own: %s', async query => {
    const { body } = await server.call('GET', `${records}${query}`, undefined, stranger.token);
    expect(JSON.stringify(body)).not.toContain(owner.id);
    expect(JSON.stringify(body)).not.toContain('Lesson.first');
  });

  it.each(schemas.map(schema => [schema.collection, schema]))(
    'keeps what is saved in %s, once for each learner',
    async (collection, schema) => {
      const path = `collections/${collection}/records`;
      const state = { synced: true, deleted: false, created: 0, updated: 0 };
      const values = schema.keys.map(({ name, defaultValue }) => [name, defaultValue ?? 'Über 𝄪 "quoted"']);
      const record = schema.load({ ...Object.fromEntries(values), date: '2027-01-31' }, state);
      for (const { id, token } of [owner, stranger]) {
        const { body } = await server.call('POST', path, record?.dump(id, true), token);
        expect(schema.load(body, state)?.values).toEqual(record?.values);
        const again = await server.call('POST', path, record?.dump(id, true), token);
        expect(JSON.stringify(again.body)).toContain('validation_not_unique');
      }
    },
  );

  it('knows an address in whatever case a keyboard writes it', async () => {
    const entry = { identity: 'Owner@Example.COM', password: 'long enough' };
    const { body } = await server.call('POST', 'collections/users/auth-with-password', entry);
    expect(body.record?.id).toBe(owner.id);
  });

  it('lets an account go with all that it holds', async () => {
    const leaver = await signUp('leaver@example.com', 'Lesson.first');
    const { status } = await server.call(
      'DELETE',
      `collections/users/records/${leaver.id}`,
      undefined,
      leaver.token,
    );
    expect(status).toBe(204);
  });
});
