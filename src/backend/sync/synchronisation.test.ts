import { expect, test, vi } from 'vitest';
import { openMemoryDatabase } from '../../platform/database/database_memory';
import {
  type Device,
  install,
  phone,
  quiet,
  server,
  serverContents,
  synchronise,
  tablet,
  USER,
} from '../simulation/two_devices';

const scored = ({ LessonStatus, Lesson }: Device, audioQuizScore: number) =>
  new LessonStatus(Lesson.modes, { audioQuizScore });

/** Returns the synchronised settings that a device has stored. */
async function settingsOn({ BackendClient, RemoteSettings }: Device) {
  return BackendClient.instance.value?.find(RemoteSettings.modelSchema, { cached: true });
}

test.each([
  ['refuses an expired sign-in', true],
  ['returns an empty list after an expired sign-in', false],
])('if the server %s, the learner is signed out and no records are deleted', async (_, refusesSignedOut) => {
  const client = await install(phone);
  await client.save(scored(phone, 90));
  await quiet();
  const before = await phone.contents(USER);

  for (const trouble of ['broken', 'café', 'gate'] as const) {
    server.trouble = () => trouble;
    await client.autoRefresh();
    await synchronise(phone);
    expect(phone.BackendClient.instance.value).toBe(client);
    expect(phone.LocalSettings.pocketbaseAuth.value).toContain(USER);
  }
  server.trouble = () => undefined;
  server.users.clear();
  server.refusesSignedOut = refusesSignedOut;
  await client.findAll(phone.LessonStatus.modelSchema);
  expect(phone.BackendClient.instance.value).toBeUndefined();
  expect(await phone.contents(USER)).toEqual(before);
});

test('a late server response to a cancelled sign-in does not replace the current account', async () => {
  const client = await install(phone);
  vi.stubGlobal('fetch', async () => Response.json({ token: 'late', record: { id: 'somebody else' } }));
  await client.login('late@example.com', 'long enough', () => false);
  expect(phone.LocalSettings.pocketbaseAuth.value).toContain(USER);
  expect(client.justLoggedIn()).toBe(false);
});

test('if an account is reset while the device is offline, deleted records do not come back', async () => {
  const client = await install(phone);
  await client.save(scored(phone, 90));
  await client.save(phone.preset('Mine', 1));
  await client.save(phone.preset('Old', 1));
  await quiet();

  server.trouble = () => 'lostBefore';
  expect(await client.resetAccount()).toBe(false);
  await client.save(scored(phone, 10));
  await client.save(phone.preset('Mine', 2));
  const anew = await phone.contents(USER);
  server.trouble = () => undefined;
  await client.catchUp();
  await quiet();
  expect(await phone.contents(USER)).toEqual(anew);
  expect(serverContents(phone)).toEqual(anew);
});

test.each([
  ['is offline', false],
  ['has been offline since the app was started', true],
])('if an account is reset while the device %s, records created later are kept', async (_, isRestarted) => {
  // The clocks are a day ahead until the reset.
  let clock = 86_400_000;
  vi.spyOn(Date, 'now').mockImplementation(() => server.now + clock);
  const other = await install(tablet);
  await other.save(tablet.quiz(1));
  await quiet();
  let client = await install(phone);
  await quiet();
  server.trouble = () => 'lostBefore';
  if (isRestarted) client = await phone.restart();
  server.now += 2000;
  expect(await client.resetAccount()).toBe(false);
  server.trouble = () => undefined;
  server.now += 2000;
  clock = 0;
  await other.save(tablet.quiz(2));
  await quiet();
  await client.catchUp();
  await quiet();
  expect(serverContents(phone).quiz_activity).toEqual([expect.stringContaining('"timestamp":2}')]);
  expect(await phone.contents(USER)).toEqual(serverContents(phone));
});

test.each([
  ['a day ahead does not override a later change', 1, [phone, tablet]],
  ['a day behind overrides an earlier change', -1, [tablet, phone]],
])('a setting changed offline on a device whose clock is %s', async (_, days, order) => {
  let clock = 0;
  vi.spyOn(Date, 'now').mockImplementation(() => server.now + clock);
  const clients = new Map([[phone, await install(phone)] as const, [tablet, await install(tablet)] as const]);
  await clients.get(phone)?.save(new phone.RemoteSettings({ quizLength: 10 }));
  await quiet();
  await synchronise(tablet);

  server.trouble = device => (device === 'phone' ? 'lostBefore' : undefined);
  for (const [index, device] of order.entries()) {
    server.now += 60_000;
    clock = device === phone ? days * 86_400_000 : 0;
    await clients.get(device)?.save(new device.RemoteSettings({ quizLength: 20 + index }));
    await quiet();
  }
  server.trouble = () => undefined;
  clock = days * 86_400_000;
  await synchronise(phone);
  expect((await settingsOn(phone))?.quizLength).toBe(21);
});

test("after a clock was set back, the device still receives other devices' changes", async () => {
  let clock = 86_400_000;
  vi.spyOn(Date, 'now').mockImplementation(() => server.now + clock);
  const client = await install(phone);
  await quiet();
  clock = 0;
  await (await install(tablet)).save(tablet.quiz(1));
  await quiet();
  await client.catchUp();
  expect(await phone.contents(USER)).toEqual(serverContents(phone));
});

test('a preset that is deleted while many presets are being sent does not come back', async () => {
  const client = await install(phone);
  server.trouble = () => 'lostBefore';
  for (let seed = 0; seed < 20; seed++) await client.save(phone.preset(`Preset ${seed}`, seed));
  await quiet();
  server.trouble = () => 'late';
  const requests = server.log.length;
  void client.catchUp();
  while (!server.log.includes('POST /api/batch', requests)) await new Promise(setImmediate);
  // This preset hasn't been sent yet, because it is in the second batch.
  await client.delete(phone.preset('Preset 19', 0));
  await quiet();
  expect(serverContents(phone).presets_progressions).toHaveLength(19);
  expect(await phone.contents(USER)).toEqual(serverContents(phone));
});

test.each([
  ['before the request that creates it reaches the server', 'abandoned', false],
  ['while the app compares its presets with the server', 'lostAfter', true],
] as const)('a preset that is deleted %s does not come back', async (_, trouble, isComparing) => {
  const client = await install(phone);
  await quiet();
  const nextRequest = async (act: () => unknown) => {
    const requests = server.log.length;
    void act();
    while (server.log.length === requests) await new Promise(setImmediate);
  };
  server.trouble = () => trouble;
  await nextRequest(() => client.save(phone.preset('Mine', 1)));
  server.trouble = () => 'late';
  if (isComparing) await nextRequest(() => client.findAll(phone.ProgressionPreset.modelSchema));
  server.trouble = () => undefined;
  await client.delete(phone.preset('Mine', 1));
  await quiet();
  await synchronise(phone);
  expect(serverContents(phone).presets_progressions).toEqual([]);
  expect(await phone.unsent(USER)).toEqual([]);
});

test('after an offline account reset, new scores replace better scores from before the reset', async () => {
  const client = await install(phone);
  await client.save(scored(phone, 80));
  await quiet();
  await (await install(tablet)).save(scored(tablet, 90));
  await quiet();
  server.trouble = () => 'lostBefore';
  server.now += 2000;
  await client.resetAccount();
  server.trouble = () => undefined;
  await client.save(scored(phone, 10));
  await quiet();
  expect(serverContents(phone).lesson_status).toEqual([expect.stringContaining('"audio_quiz_score":10')]);
});

test('if the app is closed during an account reset, the next start finishes the reset without asking again', async () => {
  const client = await install(phone);
  await client.save(scored(phone, 90));
  await quiet();

  vi.stubGlobal('fetch', () => new Promise(() => {}));
  void client.findAll(phone.LessonStatus.modelSchema);
  phone.LocalSettings.accountReset.change(USER);
  void client.resetAccount();
  await quiet();
  vi.stubGlobal('fetch', server.fetch);
  await client.autoRefresh();
  expect(client.askReset()).toBe(false);
  await synchronise(phone);
  expect(serverContents(phone).lesson_status).toEqual([]);
});

test('if the app is closed before a reset has deleted any records, the next start asks again', async () => {
  const client = await install(phone);
  await client.save(scored(phone, 90));
  await quiet();
  phone.LocalSettings.accountReset.change(USER);
  const deletion = vi.spyOn(phone.LocalStorage, 'setAllDeleted').mockReturnValue(new Promise(() => {}));
  void client.resetAccount();
  await quiet();
  deletion.mockRestore();
  expect((await phone.restart()).askReset()).toBe(true);
});

test('a device sends only its changed settings to the account', async () => {
  const client = await install(phone);
  const { dark, light } = phone.ThemeMode;
  await client.save(
    new phone.RemoteSettings({ theme: dark, quizLength: 20, diagramLefty: true, setupDone: true }),
  );
  await quiet();

  // The new device can't load the account's settings, so the learner chooses some settings again.
  server.trouble = () => 'lostBefore';
  const other = await install(tablet);
  await other.save(new tablet.RemoteSettings({ actionMode: true }));
  await other.save(new tablet.RemoteSettings({ quizLength: 5 }));
  await client.save(new phone.RemoteSettings({ theme: light }));
  await client.save(new phone.RemoteSettings({ diagramLefty: false }));
  server.trouble = () => undefined;
  for (const device of [tablet, phone, tablet]) await synchronise(device);
  for (const device of [phone, tablet]) {
    const settings = await settingsOn(device);
    expect(String(settings?.theme)).toBe('ThemeMode.light');
    expect(settings).toMatchObject({ quizLength: 5, diagramLefty: false, actionMode: true, setupDone: true });
  }
});

test('a damaged record on the server is repaired by a device that has an undamaged copy', async () => {
  const client = await install(phone);
  await client.save(phone.preset('Mine', 1));
  await quiet();
  const rows = server.rows('presets_progressions');
  const sound = serverContents(phone);
  for (const [id, row] of rows)
    rows.set(id, { ...row, progression_filter: '{', updated: '2026-02-01 00:00:00.000Z' });

  await install(tablet);
  await synchronise(tablet);
  expect(rows.size).toBe(1);
  await synchronise(phone);
  expect(serverContents(phone)).toEqual(sound);
});

/** Adds quizzes to the server, as if other devices had sent them. */
function fillWithQuizzes(first: number, count: number): void {
  const rows = server.rows(phone.QuizActivity.modelSchema.collection);
  for (let index = first; index < first + count; index++) {
    const updated = new Date(++server.now).toISOString().replace('T', ' ');
    const values = phone.quiz(index).dump(USER, true);
    rows.set(`r${index}`, { ...values, id: `r${index}`, created: updated, updated });
  }
}

test('synchronising without changes sends one request for each kind of record', async () => {
  const client = await install(phone);
  const { modelSchema } = phone.QuizActivity;
  fillWithQuizzes(0, 3000);
  await synchronise(phone);
  expect(await client.findAll(modelSchema, { cached: true })).toHaveLength(3000);

  const asked = async () => {
    server.log.length = 0;
    await synchronise(phone);
    return server.log.filter(
      request => request.includes(modelSchema.collection) || request.includes('batch'),
    );
  };
  expect(await asked()).toHaveLength(1);
  server.trouble = () => 'lostBefore';
  await client.save(phone.quiz(-2));
  await quiet();
  server.trouble = () => undefined;
  expect(await asked()).toHaveLength(2);
  const other = await install(tablet);
  await other.save(tablet.quiz(-1));
  await quiet();
  expect(await asked()).toHaveLength(1);
  expect(await client.findAll(modelSchema, { cached: true })).toHaveLength(3002);

  // Replaces the server's 3002 quizzes with 3102 new quizzes. The app must load all 3102 quizzes, although the total has
  // grown only by 100.
  server.rows(modelSchema.collection).clear();
  fillWithQuizzes(5000, 3102);
  expect(await asked()).toHaveLength(5);
  expect(await phone.contents(USER)).toEqual(serverContents(phone));
});

test('when local records move into an account, the settings of the account take precedence', async () => {
  const other = await install(tablet);
  await other.save(scored(tablet, 50));
  await other.save(new tablet.RemoteSettings({ quizLength: 20 }));
  await quiet();
  // The connection fails, so that the device can't load the account's records yet.
  server.trouble = () => 'lostBefore';
  const client = await install(phone);
  const { LocalStorage, RemoteSettings, ThemeMode } = phone;
  const local = [scored(phone, 90), phone.quiz(1), phone.preset('Mine', 1)];
  for (const record of local) await LocalStorage.save('local', record as never, true);
  const settings = { quizLength: 5, theme: ThemeMode.dark, diagramLefty: true, setupDone: true };
  await LocalStorage.save('local', new RemoteSettings(settings), true);

  expect(await client.transferLocalData()).toBe(true);
  await quiet();
  expect(await client.countUnsent()).toBe(4);
  server.trouble = () => undefined;
  await client.catchUp();
  await quiet();
  expect(await client.countUnsent()).toBe(0);
  expect(Object.values(await phone.contents('local')).flat()).toEqual([]);
  const stored = await phone.contents(USER);
  expect(serverContents(phone)).toEqual(stored);
  expect(stored).toMatchObject({
    lesson_status: [expect.stringContaining('"audio_quiz_score":90')],
    quiz_activity: [expect.anything()],
    presets_progressions: [expect.anything()],
  });
  expect(await settingsOn(phone)).toMatchObject({
    quizLength: 20,
    theme: ThemeMode.dark,
    diagramLefty: false,
    setupDone: true,
  });
});

test('saved presets are available on a new device that goes offline before all quizzes have arrived', async () => {
  const other = await install(tablet);
  await other.save(tablet.preset('Mine', 1));
  await quiet();
  vi.stubGlobal('fetch', (address: string, options: RequestInit) =>
    address.includes('quiz_activity') ? new Promise(() => {}) : server.fetch(address, options),
  );
  const client = await install(phone);
  await quiet();
  server.trouble = () => 'lostBefore';
  expect(await client.findAll(phone.ProgressionPreset.modelSchema)).toMatchObject([{ name: 'Mine' }]);
});

test('a server response that arrives after a sign-out is not saved for the next learner', async () => {
  const other = await install(tablet);
  await other.save(scored(tablet, 50));
  await quiet();
  const client = await install(phone);
  await quiet();
  server.trouble = () => 'late';
  const asked = client.findAll(phone.LessonStatus.modelSchema);
  client.logout();
  server.users.clear();
  server.users.set('phone', 'bert');
  const next = await phone.install('phone', 'bert');
  await asked;
  await quiet();
  expect(phone.BackendClient.instance.value).toBe(next);
  expect(Object.values(await phone.contents(USER)).flat()).toEqual([]);
  expect(Object.values(await phone.contents('bert')).flat()).toEqual([]);
});

test('an account sends no requests after the learner has signed out in another window', async () => {
  const client = await install(phone);
  await quiet();
  phone.BackendClient.instance.value = undefined;
  server.log.length = 0;
  await client.catchUp();
  expect(server.log).toEqual([]);
});

test('deleting an account succeeds at the second attempt if the first response was lost', async () => {
  const client = await install(phone);
  for (const score of [80, 90]) {
    await client.save(scored(phone, score));
    await quiet();
  }
  server.trouble = () => 'lostAfter';
  await expect(client.deleteAccount()).rejects.toThrow();
  server.trouble = () => undefined;
  await client.deleteAccount();
  expect(phone.BackendClient.instance.value).toBeUndefined();
  expect((await phone.LocalStorage.readAll()).flatMap(([, rows]) => rows)).toEqual([]);
});

test('an account works without storage on the device', async () => {
  const other = await install(tablet);
  await other.save(tablet.preset('Mine', 1));
  await other.save(scored(tablet, 50));
  await quiet();
  const client = await install(phone);
  const refuse = async () => {
    throw new Error('No place');
  };
  await expect(phone.LocalStorage.init(refuse)).rejects.toThrow('No place');

  expect(await client.findAll(phone.LessonStatus.modelSchema)).toMatchObject([{ audioQuizScore: 50 }]);
  const { Lesson, LessonStatus } = phone;
  expect(await client.save(new LessonStatus(Lesson.modes, { recapDone: true }))).toMatchObject({
    audioQuizScore: 50,
  });
  expect(await client.delete(phone.preset('Mine', 1))).toBe(true);
  await synchronise(tablet);
  expect(await other.findAll(tablet.LessonStatus.modelSchema)).toMatchObject([
    { audioQuizScore: 50, recapDone: true },
  ]);
  expect(await other.findAll(tablet.ProgressionPreset.modelSchema)).toEqual([]);
});

test('resetting an account restores the default settings, except for the theme', async () => {
  const client = await install(phone);
  const { diagramLefty, quizQuestionCount, theme } = phone.LocalSettings;
  diagramLefty.change(true);
  quizQuestionCount.change(20);
  theme.change(phone.ThemeMode.dark);
  await client.resetAccount();
  expect([diagramLefty.value, quizQuestionCount.value]).toEqual([false, 10]);
  expect(theme.value).toBe(phone.ThemeMode.dark);
  theme.change(theme.init);
});

test('unreadable records stay on the device when the other records move into an account', async () => {
  const client = await install(phone);
  const database = await openMemoryDatabase();
  await phone.LocalStorage.init(async () => database);
  const { collection } = phone.QuizActivity.modelSchema;
  for (const score of [1, 2]) await phone.LocalStorage.save('local', phone.quiz(score), true);
  await database.run(`UPDATE ${collection} SET score = 'many' WHERE timestamp = 2`);

  expect(await client.transferLocalData()).toBe(false);
  const left = await database.query(`SELECT timestamp FROM ${collection} WHERE user = 'local'`);
  expect(left).toEqual([{ timestamp: 2 }]);
  expect((await phone.contents(USER))[collection]).toHaveLength(1);
});

test('a device does not miss a change from another device while sending its own change', async () => {
  const client = await install(phone);
  const other = await install(tablet);
  const read = ({ LessonStatus, Lesson }: Device, chapter: string) =>
    new LessonStatus(Lesson.modes, { doneChapters: new Set([chapter]) });
  await quiet();

  // Each function delivers one delayed server response to the phone.
  const answers: (() => void)[] = [];
  vi.stubGlobal('fetch', async (address: string, options: RequestInit) => {
    const answer = await server.fetch(address, options);
    if (new Headers(options.headers).get('Authorization') === 'phone')
      await new Promise<void>(resolve => answers.push(resolve));
    return answer;
  });
  await client.save(read(phone, 'a'));
  await quiet();
  await other.save(read(tablet, 'b'));
  await quiet();
  void client.findAll(phone.LessonStatus.modelSchema);
  for (let requests = 0; requests < 3; requests++) {
    await quiet();
    answers.shift()?.();
  }
  await quiet();
  expect(await phone.contents(USER)).toEqual(serverContents(phone));
});
