/**
 * The database on the browser's private file system, which only a worker may write at once. It opens the file
 * that the first message names; every later message is a statement.
 */
import sqlite3InitModule, { type SAHPoolUtil } from '@sqlite.org/sqlite-wasm';
import type { DatabaseRequest, DatabaseResponse } from './database_browser';
import { DatabaseEngine } from './database_engine';

const FOLDER = 'databases';
/** The database, its log, and what SQLite may need beside them. */
const FILES = 6;

let pool: SAHPoolUtil;
let engine: DatabaseEngine;
/** What the file system last refused. SQLite itself only says "disk I/O error". */
let fileError: DOMException | undefined;

async function openFile(name: string): Promise<void> {
  Object.assign(globalThis, {
    sqlite3ApiConfig: {
      // The other ways to store files want what not every web server gives, and complain in the console.
      disable: { vfs: { kvvfs: true, opfs: true, 'opfs-vfs': true, 'opfs-wl': true } },
      error(...parts: unknown[]) {
        fileError = parts.find(part => part instanceof DOMException) ?? fileError;
      },
    },
  });
  const sqlite = await sqlite3InitModule();
  pool = await whenReleased(() =>
    sqlite.installOpfsSAHPoolVfs({
      directory: FOLDER,
      initialCapacity: FILES,
      // Otherwise a file that can't be opened, say since another window has it, is deleted.
      preserveOnInitFailure: true,
      forceReinitIfPreviouslyFailed: true,
    } as Parameters<typeof sqlite.installOpfsSAHPoolVfs>[0]),
  );
  await pool.reserveMinimumCapacity(FILES);
  engine = new DatabaseEngine(new pool.OpfsSAHPoolDb(`/${name}`));
  // Without shared memory a write-ahead log is only possible for a single connection.
  engine.query('PRAGMA locking_mode=EXCLUSIVE', []);
}

/** A page that was just left may hold the files a moment longer. */
async function whenReleased<T>(open: () => Promise<T>, tries = 20): Promise<T> {
  try {
    return await open();
  } catch (error) {
    const isHeld = error instanceof DOMException && error.name === 'NoModificationAllowedError';
    if (!isHeld || tries === 0) throw error;
    await new Promise(resolve => setTimeout(resolve, 100));
    return whenReleased(open, tries - 1);
  }
}

async function answer(request: DatabaseRequest): Promise<unknown> {
  switch (request.kind) {
    case 'open':
      return openFile(request.sql);
    case 'query':
      return engine.query(request.sql, request.args);
    case 'run':
      return engine.run(request.sql, request.args);
    case 'close':
      engine.close();
      pool.pauseVfs();
  }
}

let before: Promise<void> = Promise.resolve();

addEventListener('message', ({ data: request }: MessageEvent<DatabaseRequest>) => {
  before = before.then(async () => {
    let response: DatabaseResponse;
    fileError = undefined;
    try {
      response = { id: request.id, result: await answer(request) };
    } catch (error) {
      const { message } = error as Error;
      const { name } = fileError ?? (error as Error);
      response = { id: request.id, error: { name, message } };
    }
    postMessage(response);
  });
});
