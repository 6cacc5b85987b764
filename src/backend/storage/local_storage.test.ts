import { beforeEach, expect, test, vi } from 'vitest';
import { Lesson } from '../../lessons/lesson';
import type { Database } from '../../platform/database';
import { openMemoryDatabase } from '../../platform/database_memory';
import { QuizType } from '../../quizzes/quiz_type';
import { DailyActivity } from '../model/daily_activity';
import { LessonStatus } from '../model/lesson_status';
import { QuizActivity } from '../model/quiz_activity';
import { RemoteSettings } from '../model/remote_settings';
import { DATABASE_VERSION, upgrades } from './database_version';
import { LocalStorage } from './local_storage';

let database: Database;

beforeEach(async () => {
  database = await openMemoryDatabase();
});

const init = () => LocalStorage.init(async () => database);
const columnsOf = async (table: string) =>
  (await database.query(`PRAGMA table_info(${table})`)).map(({ name, type }) => `${name} ${type}`);

test('a new database gets every table', async () => {
  await init();
  const tables = await database.query("SELECT name FROM sqlite_schema WHERE type = 'table'");
  expect(tables.map(({ name }) => name)).toEqual([
    'lesson_status',
    'quiz_activity',
    'daily_activity',
    'presets_chords',
    'presets_arpeggios',
    'presets_scales',
    'presets_progressions',
    'settings',
  ]);
  expect(await columnsOf('lesson_status')).toEqual([
    'id INTEGER',
    'user TEXT',
    'created INTEGER',
    'updated INTEGER',
    'synced INTEGER',
    'deleted INTEGER',
    'lesson TEXT',
    'done_chapters TEXT',
    'recap_done INTEGER',
    'theory_quiz_score INTEGER',
    'visual_quiz_score INTEGER',
    'audio_quiz_score INTEGER',
  ]);
});

/** A database as the app left it at an earlier version, with one record of each of two kinds. */
async function makeVersion(version: number): Promise<void> {
  for (const { collection, sqlTableString } of LocalStorage.schemas) {
    if (collection !== 'daily_activity' && collection !== 'settings') await database.run(sqlTableString);
  }
  await database.run(
    `CREATE TABLE settings (id INTEGER PRIMARY KEY, user TEXT, created INTEGER NOT NULL,
     updated INTEGER NOT NULL, synced INTEGER NOT NULL, deleted INTEGER NOT NULL, theme TEXT, language TEXT,
     chord_startup TEXT, arpeggio_startup TEXT, scale_startup TEXT, progression_startup TEXT,
     quiz_length INTEGER, quiz_difficulty TEXT, quiz_explanation TEXT, quiz_confirmation INTEGER)`,
  );
  for (const [step, statement] of upgrades) if (step <= version) await database.run(statement);
  await database.run(`PRAGMA user_version = ${version}`);
  await database.run(
    "INSERT INTO settings (user, created, updated, synced, deleted, language, quiz_length) VALUES ('local', 1, 2, 1, 0, 'fr', 20)",
  );
  await database.run(
    "INSERT INTO lesson_status (user, created, updated, synced, deleted, lesson, recap_done) VALUES ('local', 1, 2, 1, 0, 'Lesson.modes', 1)",
  );
}

test.each([1, 2, 3, 4, 5, 6, 7, 8])('a database of version %i comes up with its rows', async version => {
  await makeVersion(version);
  await init();
  expect(await database.query('PRAGMA user_version')).toEqual([{ user_version: DATABASE_VERSION }]);
  expect(await columnsOf('settings')).not.toContain('quiz_confirmation INTEGER');
  expect(await LocalStorage.isEmpty(DailyActivity.modelSchema)).toBe(true);

  const settings = await LocalStorage.find('local', RemoteSettings.modelSchema, undefined, false);
  expect(settings?.[1]).toMatchObject({
    updated: 2,
    language: 'fr',
    quizLength: 20,
    consentCrashReport: true,
    setupDone: false,
  });
  const [status] = await LocalStorage.findAll('local', LessonStatus.modelSchema, false);
  expect(status?.[1]).toMatchObject({ lesson: Lesson.modes, recapDone: true });
});

test('an upgrade that fails leaves the database as it was', async () => {
  await makeVersion(1);
  await database.run('ALTER TABLE settings DROP COLUMN quiz_confirmation');
  const before = await columnsOf('settings');
  const { close } = database;
  database.close = async () => {};
  await expect(init()).rejects.toThrow('quiz_confirmation');
  expect(await columnsOf('settings')).toEqual(before);
  expect(await database.query('PRAGMA user_version')).toEqual([{ user_version: 1 }]);
  await close();
});

test('a database of a newer app is refused untouched', async () => {
  await database.run('PRAGMA user_version = 10');
  const run = vi.spyOn(database, 'run');
  await expect(init()).rejects.toThrow('Database version 10 is newer than 9');
  expect(run).not.toHaveBeenCalled();
});

test('a save merges with the stored copy, and writes nothing when nothing changes', async () => {
  await init();
  const half = new LessonStatus(Lesson.modes, { theoryQuizScore: 50 });
  const [id] = (await LocalStorage.save('local', half, false)) ?? [];
  await database.run('UPDATE lesson_status SET updated = 5, created = 5');
  expect(await LocalStorage.save('local', half.clone(), true)).toBeUndefined();
  const kept = await LocalStorage.find('local', LessonStatus.modelSchema, half, false);
  expect(kept).toMatchObject([id, { updated: 5, synced: false }]);

  await LocalStorage.save('local', new LessonStatus(Lesson.modes, { recapDone: true }), true);
  const merged = await LocalStorage.find('local', LessonStatus.modelSchema, half, false);
  expect(merged).toMatchObject([id, { created: 5, synced: true, recapDone: true, theoryQuizScore: 50 }]);
  expect(merged?.[1].updated).toBeGreaterThan(5);
});

test('a record marked deleted is hidden until it is saved again', async () => {
  await init();
  const status = new LessonStatus(Lesson.modes);
  const [id = 0] = (await LocalStorage.save('anna', status, true)) ?? [];
  expect(await LocalStorage.setDeleted('anna', status, id)).toBe(true);
  expect(await LocalStorage.findAll('anna', LessonStatus.modelSchema, false)).toEqual([]);
  expect(await LocalStorage.find('anna', LessonStatus.modelSchema, status, true)).toMatchObject([
    id,
    { deleted: true, synced: false },
  ]);
  expect(await LocalStorage.save('anna', status, false)).toMatchObject([id, {}]);
  expect(await LocalStorage.findAll('anna', LessonStatus.modelSchema, false)).toHaveLength(1);
  expect(await LocalStorage.setSynced('anna', 'lesson_status', id + 1)).toBe(false);
  expect(await LocalStorage.delete('local', LessonStatus.modelSchema, status)).toBe(false);
  expect(await LocalStorage.delete('anna', LessonStatus.modelSchema, status)).toBe(true);
  expect(await LocalStorage.deleteAll('anna', LessonStatus.modelSchema)).toBe(true);
});

test('saves that overlap never leave two rows of one record', async () => {
  await init();
  const scores = [10, 30, 20];
  const saves = scores.map(score =>
    LocalStorage.save('local', new LessonStatus(Lesson.modes, { audioQuizScore: score }), true),
  );
  const settings = [0, 1].map(() => LocalStorage.save('local', new RemoteSettings(), true));
  const download = LocalStorage.save('local', new LessonStatus(Lesson.modes), true, { isCreate: true });
  await Promise.all([...saves, ...settings, download]);
  const found = await LocalStorage.findAll('local', LessonStatus.modelSchema, true);
  expect(found.map(([, { audioQuizScore }]) => audioQuizScore)).toEqual([30]);
  expect(await LocalStorage.findAll('local', RemoteSettings.modelSchema, true)).toHaveLength(1);
});

test('lists are sorted, and a row that can not be read is left out but kept', async () => {
  await init();
  for (const day of [9, 7, 8]) {
    const date = new Date(2025, 2, day);
    await LocalStorage.save(
      'local',
      new DailyActivity(date, new Set([QuizType.audio]), new Set(), 1, 1, 1.5, day),
      true,
    );
  }
  await database.run("UPDATE daily_activity SET date = 'soon' WHERE timestamp = 8");
  const sort = new Map([[DailyActivity.dateKey, true]]);
  const found = await LocalStorage.findAll('local', DailyActivity.modelSchema, false, sort);
  expect(found.map(([, { date }]) => date.getDate())).toEqual([7, 9]);
  expect(await database.query('SELECT count(*) AS rows FROM daily_activity')).toEqual([{ rows: 3 }]);
});

test('without a database everything is empty', async () => {
  await init();
  await LocalStorage.release();
  const status = new LessonStatus(Lesson.modes);
  expect(await LocalStorage.save('local', status, true)).toBeUndefined();
  expect(await LocalStorage.findAll('local', QuizActivity.modelSchema, false)).toEqual([]);
  expect(await LocalStorage.setAllDeleted('local', LessonStatus.modelSchema)).toBe(false);
  expect(await LocalStorage.isEmpty(LessonStatus.modelSchema)).toBe(true);
});
