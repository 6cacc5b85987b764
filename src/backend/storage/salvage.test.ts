import { expect, test } from 'vitest';
import { damageDatabase, openMemoryDatabase } from '../../platform/database/database_memory';
import { QuizActivity } from '../model/quiz_activity';
import { prepareDatabase } from './database_version';

const PAGE = 8192;
const QUIZZES = 5000;

test.each([
  ['a page in the middle', (file: Uint8Array) => file.fill(0, 20 * PAGE, 21 * PAGE), 0.96],
  ['the first page, all but its beginning', (file: Uint8Array) => file.fill(0, 100, PAGE), 1],
  ['the end', (file: Uint8Array) => file.slice(0, 30.5 * PAGE), 0.25],
])('of a database that lost %s, the rest is saved', async (_, damage, share) => {
  const path = `/${share}.db`;
  const old = await openMemoryDatabase(path);
  await prepareDatabase(old);
  const { collection } = QuizActivity.modelSchema;
  await old.runEach(
    `INSERT INTO ${collection} (id, user, created, updated, synced, deleted) VALUES (?, ?, 1, 1, 1, 0)`,
    Array.from({ length: QUIZZES }, (_, id) => [1e15 + id * 1000, `anna${id}`]),
  );
  await old.close();
  await damageDatabase(path, damage);

  const database = { ...(await openMemoryDatabase()), damaged: path };
  await prepareDatabase(database);
  const rows = await database.query(`SELECT id, user FROM ${collection}`);
  expect(rows.length).toBeGreaterThanOrEqual(QUIZZES * share);
  expect(rows.at(0)).toEqual({ id: 1e15, user: 'anna0' });
  expect(await database.query('PRAGMA user_version')).toEqual([{ user_version: 9 }]);
});
