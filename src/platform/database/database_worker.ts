/**
 * The database on the browser's private file system, which only a worker may write at once. It opens the file
 * that the first message names; every later message is a statement.
 */
import sqlite3InitModule, { type SAHPoolUtil } from '@sqlite.org/sqlite-wasm';
import type { DatabaseRequest, DatabaseResponse } from './database_browser';
import { DatabaseEngine } from './database_engine';
import { FOLDER, mendNames, putAside } from './database_files';

/** The database, its log, and what SQLite may need beside them. */
const FILES = 6;
/** In the names of the files that were put aside. */
const DAMAGED = '.damaged-';

let pool: SAHPoolUtil;
let engine: DatabaseEngine;
/** What the file system last refused. SQLite itself only says "disk I/O error". */
let fileError: DOMException | undefined;

/** Opens the database. Returns the damaged one whose rows belong into it, if there is one. */
async function openFile(path: string): Promise<string | undefined> {
  Object.assign(globalThis, {
    sqlite3ApiConfig: {
      // The other ways to store files want what not every web server gives, and complain in the console.
      disable: { vfs: { kvvfs: true, opfs: true, 'opfs-vfs': true, 'opfs-wl': true } },
      error: (...parts: unknown[]) => {
        fileError = parts.map(fileErrorOf).find(error => error) ?? fileError;
      },
      // What it warns of is thrown too.
      warn: () => {},
    },
  });
  const sqlite = await sqlite3InitModule();
  await whenReleased(() => mendNames(path));
  pool = await whenReleased(() =>
    sqlite.installOpfsSAHPoolVfs({
      directory: FOLDER,
      initialCapacity: FILES,
      // Otherwise a file that can't be opened, say since another window has it, is deleted.
      preserveOnInitFailure: true,
      forceReinitIfPreviouslyFailed: true,
    } as Parameters<typeof sqlite.installOpfsSAHPoolVfs>[0]),
  );
  await openEngine(path);
  if (!engine.isIntact()) {
    engine.close();
    pool.pauseVfs();
    await putAside(path, `${path}${DAMAGED}${Date.now()}`);
    await pool.unpauseVfs();
    await openEngine(path);
  }
  engine.emptyLog();
  if (Number(engine.query('PRAGMA user_version')[0]?.user_version) > 0) return undefined;
  const damaged = pool
    .getFileNames()
    .filter(name => name.startsWith(path + DAMAGED) && !name.endsWith('-wal'));
  return damaged.sort().at(-1);
}

async function openEngine(path: string): Promise<void> {
  const others = pool.getFileNames().filter(name => name.includes(DAMAGED));
  await pool.reserveMinimumCapacity(FILES + others.length);
  engine = new DatabaseEngine(new pool.OpfsSAHPoolDb(path));
  // Without shared memory a write-ahead log is only possible for a single connection.
  engine.query('PRAGMA locking_mode=EXCLUSIVE');
}

/** What the file system refused. A file that takes only a part of what is written lies on a full disk. */
function fileErrorOf(part: unknown): DOMException | undefined {
  if (part instanceof DOMException) return part;
  const isFull = part instanceof Error && part.message === 'Unknown write() failure.';
  return isFull ? new DOMException(part.message, 'QuotaExceededError') : undefined;
}

/** How browsers call it that a file is held; the second name is Safari's. */
const HELD = ['NoModificationAllowedError', 'InvalidStateError'];

/** A page that was just left may hold the files a moment longer. */
async function whenReleased<T>(open: () => Promise<T>, tries = 20): Promise<T> {
  try {
    return await open();
  } catch (error) {
    const isHeld = error instanceof DOMException && HELD.includes(error.name);
    if (!isHeld || tries === 0) throw error;
    await new Promise(resolve => setTimeout(resolve, 100));
    return whenReleased(open, tries - 1);
  }
}

async function answer(request: DatabaseRequest): Promise<unknown> {
  switch (request.kind) {
    case 'open':
      return openFile(`/${request.name}`);
    case 'query':
      return engine.query(request.sql, request.args);
    case 'run':
      return engine.run(request.sql, request.args);
    case 'runEach':
      return engine.runEach(request.sql, request.lists);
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
