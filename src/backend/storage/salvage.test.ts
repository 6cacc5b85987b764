import { expect, test } from 'vitest';
import { damageDatabase, openMemoryDatabase } from '../../platform/database/database_memory';
import { QuizActivity } from '../model/quiz_activity';
import { DATABASE_VERSION, prepareDatabase } from './database_version';

const PAGE = 8192;
const QUIZZES = 5000;

/**
 * Finds the database page (a block of 8 kB) that contains the result of a quiz. Returns the position of the page in the
 * file.
 */
function pageOf(file: Uint8Array, quiz: number): number {
  const place = Buffer.from(file).indexOf(`lesson ${quiz} `);
  return place - (place % PAGE);
}

test.each([
  [
    'a page in the middle is empty',
    (file: Uint8Array) => file.fill(0, pageOf(file, 2500), pageOf(file, 2500) + PAGE),
    0.95,
  ],
  ['the first page is empty except for its header', (file: Uint8Array) => file.fill(0, 100, PAGE), 1],
  ['the end of the file is missing', (file: Uint8Array) => file.slice(0, pageOf(file, 3000) + PAGE / 2), 0.5],
])('the readable rows of a damaged database are saved if %s', async (_, damage, share) => {
  const path = `/${share}.db`;
  const old = await openMemoryDatabase(path);
  await prepareDatabase(old);
  const { collection } = QuizActivity.modelSchema;
  await old.runEach(
    `INSERT INTO ${collection} (id, user, created, updated, synced, deleted, lesson) VALUES (?, 'anna', 1, 1, 1, 0, ?)`,
    Array.from({ length: QUIZZES }, (_, quiz) => [1e15 + quiz * 1000, `lesson ${quiz} `]),
  );
  await old.close();
  await damageDatabase(path, damage);

  const database = { ...(await openMemoryDatabase()), damaged: path };
  await prepareDatabase(database);
  const rows = await database.query(`SELECT id, lesson FROM ${collection}`);
  expect(rows.length).toBeGreaterThanOrEqual(QUIZZES * share);
  expect(rows.at(0)).toEqual({ id: 1e15, lesson: 'lesson 0 ' });
  expect(await database.query('PRAGMA user_version')).toEqual([{ user_version: DATABASE_VERSION }]);
});
