/** Test page without a user interface. Tests use `window.records` to save, read and damage records and settings. */
import { LocalClient } from '../../src/backend/client/local_client';
import { QuizActivity } from '../../src/backend/model/quiz_activity';
import { LocalSettings } from '../../src/backend/settings/local_settings';
import { openRecords } from '../../src/backend/state/open_records';
import { watchForClearing } from '../../src/backend/state/rescue_records';
import { LocalStorage } from '../../src/backend/storage/local_storage';
import { answerDialog, storageNotice } from '../../src/backend/storage_notice';
import { Lesson } from '../../src/lessons/lesson';
import type { Database } from '../../src/platform/database/database';
import { openDatabase } from '../../src/platform/database/database_browser';
import { LOG, printRecord } from '../../src/platform/logger';
import { QuizDifficulty } from '../../src/quizzes/quiz_difficulty';
import { QuizType } from '../../src/quizzes/quiz_type';

LOG.listen(printRecord);

const client = LocalClient.instance;

const quizAt = (timestamp: number) =>
  new QuizActivity(Lesson.noteNames, QuizType.theory, QuizDifficulty.easy, 10, true, 80, 61.5, timestamp);

const records = {
  settings: LocalSettings,
  notice: () => storageNotice.get()?.kind,

  /** Taps the button of the open dialog. Resolves as soon as the dialog closes or another notice replaces it. */
  async act(): Promise<void> {
    const closed = new Promise<void>(resolve => {
      const stop = storageNotice.listen(() => {
        stop();
        resolve();
      });
    });
    void answerDialog();
    await closed;
  },

  async save(timestamp: number): Promise<boolean> {
    return (await client.save(quizAt(timestamp))) !== undefined;
  },

  async timestamps(): Promise<number[]> {
    const records = await client.findAll(QuizActivity.modelSchema);
    if (!records) throw new Error('The records could not be read');
    return records.map(({ timestamp }) => timestamp);
  },

  /** Creates many quiz records. Returns a function that saves them all at once, as the first synchronisation does. */
  async prepareMany(first: number, count: number, interval = 1): Promise<() => Promise<void>> {
    const { modelSchema } = QuizActivity;
    const found = await LocalStorage.findAll('local', modelSchema, true);
    const add = Array.from({ length: count }, (_, index) => quizAt(first + index * interval));
    return () => LocalStorage.saveAll('local', modelSchema, found, { add }, true);
  },

  /** Returns the errors that SQLite finds in the database file, or "ok". */
  integrity: () =>
    withDatabase(async database => (await database.query('PRAGMA integrity_check'))[0]?.integrity_check),

  /** Overwrites bytes of the database file with zeros. SQLite's data starts at byte 4096. */
  async damage({ from, to }: { readonly from: number; readonly to: number }) {
    // Opening and closing the database moves all recent changes from SQLite's log into the database file.
    await withDatabase(async () => {});
    const root = await navigator.storage.getDirectory();
    const folder = await (await root.getDirectoryHandle('databases')).getDirectoryHandle('.opaque');
    for await (const file of folder.values() as AsyncIterable<FileSystemFileHandle>) {
      if (!(await (await file.getFile()).slice(0, 12).text()).startsWith('/tavolen.db\0')) continue;
      const writable = await file.createWritable({ keepExistingData: true });
      await writable.write({ type: 'write', position: from, data: new Uint8Array(to - from) });
      await writable.close();
    }
  },

  /** Copies every quiz record `copies` times. Each copy gets a different time. */
  multiply: (copies: number) =>
    withDatabase(database =>
      database.run(
        `WITH RECURSIVE copies(number) AS (SELECT 1 UNION ALL SELECT number + 1 FROM copies LIMIT ?)
         INSERT INTO quiz_activity (user, created, updated, synced, deleted, lesson, quiz_type, difficulty,
           question_count, is_challenge, score, duration, timestamp)
         SELECT user, created, updated, synced, deleted, lesson, quiz_type, difficulty,
           question_count, is_challenge, score, duration, timestamp + 1000 * number FROM quiz_activity, copies`,
        [copies],
      ),
    ),
};

/** Runs `work` with direct access to the database. The app can use the database again after the page is reloaded. */
async function withDatabase<T>(work: (database: Database) => Promise<T>): Promise<T> {
  const database = await openDatabase('tavolen.db', { takeOver: true, onTakenOver: async () => {} });
  try {
    return await work(database);
  } finally {
    await database.close();
  }
}

declare global {
  interface Window {
    records: typeof records;
    /** Function that a test adds to the page, to receive the timestamp of each saved record. */
    confirmed?: (timestamp: number) => Promise<void>;
  }
}

await LocalSettings.loadSettings();
await openRecords();
watchForClearing();
window.records = records;
