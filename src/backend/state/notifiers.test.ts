import { afterEach, beforeEach, expect, test } from 'vitest';
import { Lesson } from '../../lessons/lesson';
import { openMemoryDatabase } from '../../platform/database/database_memory';
import { BackendClient, type FindAllOptions } from '../client/backend_client';
import { LocalClient } from '../client/local_client';
import { DailyActivity } from '../model/daily_activity';
import { LessonStatus } from '../model/lesson_status';
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { RemoteSettings } from '../model/remote_settings';
import { syncedSettings } from '../model/synced_settings';
import { LocalSettings, type Setting } from '../settings/local_settings';
import { ThemeMode } from '../settings/theme_mode';
import { LocalStorage } from '../storage/local_storage';
import { ListNotifier } from './list_notifier';
import { chordPresets, settingsNotifier } from './notifiers';
import { chordCollection } from './preset_collections';

/** Client that returns this device's records immediately. Requests to the server wait until the test calls `answer`. */
class SlowClient extends LocalClient {
  private readonly asked: ((records: readonly unknown[]) => void)[] = [];
  cached: readonly unknown[] = [];

  override async findAll<M extends Model<M>>(
    schema: ModelSchema<M>,
    { cached }: FindAllOptions = {},
  ): Promise<M[] | undefined> {
    if (schema.collection === RemoteSettings.modelSchema.collection) return super.findAll(schema);
    const records = cached ? this.cached : await new Promise(resolve => this.asked.push(resolve));
    return records as M[];
  }

  /** Simulates the server's response to all waiting requests. */
  async answer(records: readonly unknown[]): Promise<void> {
    for (const answer of this.asked.splice(0)) answer(records);
    await settled();
  }

  override async save<M extends Model<M>>(record: M): Promise<M> {
    this.cached = [...this.cached, record];
    return record;
  }
}

const settled = () => new Promise(resolve => setTimeout(resolve));
const day = (date: number) => new DailyActivity(new Date(2025, 2, date), new Set(), new Set(), 1, 1, 1, date);
const [monday, tuesday, wednesday] = [day(3), day(4), day(5)];

// Each test starts with an empty database.
beforeEach(() => LocalStorage.init(openMemoryDatabase));

afterEach(() => {
  BackendClient.instance.value = undefined;
});

test('a list shows the records of this device at once, and later also the records of the server', async () => {
  const list = new ListNotifier(DailyActivity.modelSchema, true, new Map([[DailyActivity.dateKey, true]]));
  const shown: (readonly DailyActivity[])[] = [];
  list.listen(models => shown.push(models));
  const client = new SlowClient();
  client.cached = [tuesday];
  BackendClient.instance.value = client;
  await settled();
  await client.answer([tuesday, monday]);
  expect(shown).toEqual([[tuesday], [monday, tuesday]]);

  BackendClient.instance.value = undefined;
  await settled();
  expect(list.models).toEqual([]);
});

test("a list ignores the previous learner's records if they arrive after the next learner has signed in", async () => {
  const list = new ListNotifier(DailyActivity.modelSchema, true);
  const readLater = new ListNotifier(DailyActivity.modelSchema, false);
  const [anna, bert] = [new SlowClient(), new SlowClient()];
  BackendClient.instance.value = anna;
  await settled();
  readLater.value = [monday];
  BackendClient.instance.value = bert;
  await settled();
  await anna.answer([monday]);
  expect([list.models, list.loaded.value, readLater.models]).toEqual([[], false, []]);
  await bert.answer([tuesday]);
  expect([list.models, list.loaded.value]).toEqual([[tuesday], true]);
});

test('a saved record stays in the list if an older server response arrives afterwards', async () => {
  const list = new ListNotifier(DailyActivity.modelSchema, true);
  const client = new SlowClient();
  BackendClient.instance.value = client;
  await settled();
  await list.save(wednesday);
  await client.answer([monday]);
  expect(list.models).toEqual([wednesday]);
  await client.answer([monday, wednesday]);
  expect(list.models).toEqual([monday, wednesday]);
});

test('a saved record stays in the list if the list is reloaded at the same time', async () => {
  const list = new ListNotifier(DailyActivity.modelSchema, true);
  const client = new SlowClient();
  client.cached = [monday];
  BackendClient.instance.value = client;
  await settled();
  client.cached = [monday, tuesday];
  await Promise.all([list.reload({ cacheOnly: true }), list.save(wednesday)]);
  expect(list.models).toEqual([monday, tuesday, wednesday]);
});

test('if the browser stores nothing, progress is kept until the app is closed', async () => {
  const list = new ListNotifier(DailyActivity.modelSchema, true);
  const client = new LocalClient();
  client.findAll = client.save = async () => undefined;
  BackendClient.instance.value = client;
  await list.save(monday);
  await list.save(tuesday);
  await list.reload();
  expect(list.models).toEqual([monday, tuesday]);
});

test('a list of records stays empty while nobody is signed in', async () => {
  const list = new ListNotifier(LessonStatus.modelSchema, true);
  await list.save(new LessonStatus(Lesson.modes));
  await list.reload({ cacheFirst: true });
  expect(list.models).toEqual([]);
});

test('the saved settings of a learner take effect when they are loaded', async () => {
  await LocalClient.instance.save(new RemoteSettings({ theme: ThemeMode.dark, consentCrashReport: false }));
  const { value: language } = LocalSettings.language;
  LocalSettings.setupDone.change(true);
  await expect.poll(() => settingsNotifier.loaded.value).toBe(true);
  LocalClient.instance.autoRefresh();
  expect(settingsNotifier.loaded.value).toBe(false);
  await expect.poll(() => settingsNotifier.loaded.value).toBe(true);
  expect(LocalSettings.theme.value).toBe(ThemeMode.dark);
  expect(LocalSettings.consentCrashReport.value).toBe(false);
  expect(LocalSettings.language.value).toBe(language);
  expect(LocalSettings.setupDone.value).toBe(true);
});

test('signing in resets the settings of the previous learner, except for theme and language', () => {
  const { dailyThemes, dailyQuizTypes, powerUser, setupDone, learnTutorialDone, learnLastViewedLesson } =
    LocalSettings;
  const { theme, language, ...carried } = syncedSettings;
  const touched = [
    dailyThemes,
    dailyQuizTypes,
    powerUser,
    setupDone,
    learnTutorialDone,
    learnLastViewedLesson,
  ];
  const all = [...touched, ...Object.values(carried).map(({ setting }) => setting)];
  const areUntouched = (settings: typeof all) => settings.every(({ value, init }) => value === init);
  for (const setting of all as Setting<unknown>[])
    setting.restore(typeof setting.init === 'boolean' ? !setting.init : 'theirs');
  theme.setting.restore(ThemeMode.dark);
  language.setting.restore('fr');

  LocalClient.instance.logout();
  expect(areUntouched(touched)).toBe(true);
  LocalClient.instance.login();
  expect(areUntouched(all)).toBe(true);
  expect([theme.setting.value, language.setting.value]).toEqual([ThemeMode.dark, 'fr']);
});

test('a library page opens with the chosen preset, or with the default preset if the chosen one was deleted', async () => {
  LocalClient.instance.login();
  const { builtIn, startup } = chordCollection;
  const [first, , , , all] = builtIn.values;
  if (!first || !all) throw new Error('No built-in presets');
  expect(chordCollection.startupPreset().equals(first)).toBe(true);
  startup.change('All');
  expect(chordCollection.startupPreset().equals(all)).toBe(true);

  await chordCollection.save(first, 'All');
  expect(chordPresets.models.map(({ name }) => name)).toEqual(['All']);
  expect(chordCollection.startupPreset().equals(first)).toBe(true);

  await chordCollection.save(all, 'All');
  expect(chordPresets.models).toHaveLength(1);
  expect(chordCollection.startupPreset().equals(all)).toBe(true);

  await chordCollection.save(first, '');
  startup.change('Unnamed');
  expect(chordCollection.startupPreset().equals(first)).toBe(true);

  for (const preset of chordPresets.models) await chordCollection.remove(preset);
  expect(chordPresets.models).toEqual([]);
  startup.change('Removed');
  expect(chordCollection.startupPreset()).toMatchObject({ name: undefined, nameBuilder: undefined });
});

test('a saved library preset keeps its place in the list when it is replaced', async () => {
  LocalClient.instance.login();
  const [first, second] = chordCollection.builtIn.values;
  if (!first || !second) throw new Error('No built-in presets');
  await chordCollection.save(first, 'Jazz');
  await chordCollection.save(first, 'Blues');
  await chordCollection.save(second, 'Jazz');
  const names = () => chordPresets.models.map(({ name }) => name);
  expect(names()).toEqual(['Jazz', 'Blues']);
  await chordPresets.reload();
  expect(names()).toEqual(['Jazz', 'Blues']);
});

test('an empty activity list loads without waiting for the account server', async () => {
  const list = new ListNotifier(DailyActivity.modelSchema, true);
  const client = new SlowClient();
  await LocalClient.instance.save(new RemoteSettings({ setupDone: true }));
  BackendClient.instance.value = client;
  await expect.poll(() => list.loaded.value).toBe(true);
});
