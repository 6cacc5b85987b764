/**
 * Simulates a device with an account, for tests. To simulate another device, call `vi.resetModules()` and import this
 * file again.
 */
import { Lesson } from '../../lessons/lesson';
import { ProgressionFilter } from '../../library/progression_filter';
import { ProgressionVoicingsPreferences } from '../../library/progression_voicings_preferences';
import { openMemoryDatabase } from '../../platform/database/database_memory';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizType } from '../../quizzes/quiz_type';
import { PocketBaseClient } from '../client/pocketbase_client';
import { DailyActivity } from '../model/daily_activity';
import { LessonStatus } from '../model/lesson_status';
import { LibraryPreset } from '../model/library_preset';
import type { AnyModel } from '../model/model';
import { ProgressionPreset } from '../model/progression_preset';
import { QuizActivity } from '../model/quiz_activity';
import { RemoteSettings } from '../model/remote_settings';
import { LocalSettings } from '../settings/local_settings';
import { LocalStorage } from '../storage/local_storage';

export { BackendClient } from '../client/backend_client';
export { ThemeMode } from '../settings/theme_mode';
export {
  DailyActivity,
  Lesson,
  LessonStatus,
  LocalSettings,
  LocalStorage,
  ProgressionPreset,
  QuizActivity,
  RemoteSettings,
};

/** Creates a client whose requests follow each other without pauses, so that tests are fast. */
const createClient = (address: string) => new PocketBaseClient(address, async () => {});

/** Installs the app on a simulated device. */
export async function openClient(address: string): Promise<PocketBaseClient> {
  await LocalStorage.init(openMemoryDatabase);
  return createClient(address);
}

/** Starts the app again. The device keeps its records and the sign-in. */
export async function restart(): Promise<PocketBaseClient> {
  const client = createClient('http://accounts.test');
  await client.autoRefresh();
  return client;
}

/** Installs the app on a simulated device, and signs in with the given token. */
export async function install(token: string, user: string): Promise<PocketBaseClient> {
  await LocalStorage.init(openMemoryDatabase);
  LocalSettings.pocketbaseAuth.change(JSON.stringify({ token, model: { id: user } }));
  return restart();
}

export const quiz = (timestamp: number) =>
  new QuizActivity(Lesson.modes, QuizType.audio, QuizDifficulty.hard, 10, true, 70, 0.1 + 0.2, timestamp);

/** Creates the result of a daily challenge. All results are from the same day. */
export const daily = (timestamp: number) =>
  new DailyActivity(new Date(2027, 0, 15), new Set(), new Set(), 10, 70, 60, timestamp);

export function preset(name: string, seed: number): ProgressionPreset {
  const voicings = new ProgressionVoicingsPreferences(true, false, undefined, seed, new Set());
  const filter = new ProgressionFilter(new Set(), new Set());
  return LibraryPreset.from(ProgressionPreset.noname(new Set(), filter, voicings), name);
}

/**
 * Returns all records on this device that aren't deleted, grouped by kind. They are sorted, so that two devices can be
 * compared.
 */
export async function contents(user: string): Promise<Record<string, string[]>> {
  const lists = LocalStorage.schemas.map(async schema => {
    const found = await LocalStorage.findAll(user, schema, false);
    return [schema.collection, found.map(([, record]) => textOf(record)).sort()] as const;
  });
  return Object.fromEntries(await Promise.all(lists));
}

/** Returns the kinds of records with changes that the server has not confirmed. */
export async function unsent(user: string): Promise<string[]> {
  const lists = LocalStorage.schemas.map(async schema =>
    (await LocalStorage.hasUnsent(user, schema)) ? [schema.collection] : [],
  );
  return (await Promise.all(lists)).flat();
}

export const textOf = (record: AnyModel | undefined) => String(record);
