/**
 * Worker that runs SQLite, because only workers have synchronous access to the browser's private file system. The first
 * message names the database to open; later messages contain SQL statements.
 */
import sqlite3InitModule, { type SAHPoolUtil, type Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import type { DatabaseRequest, DatabaseResponse } from './database_browser';
import { DatabaseEngine } from './database_engine';
import { FOLDER, renameDamaged, repairHeaders } from './database_files';

/** Maximum number of files for one database: the database itself, its log and SQLite's temporary files. */
const MAX_FILES = 6;
/** Marks the file name of a damaged database: "/tavolen.db.damaged-1741338000000". */
const DAMAGED_MARK = '.damaged-';

/** Loaded only once, because the browser may delete SQLite's code together with the database files. */
let sqlite: Sqlite3Static | undefined;
let pool: SAHPoolUtil;
let engine: DatabaseEngine;
/** Last error of the browser's file system. SQLite's own message is only "disk I/O error". */
let fileError: DOMException | undefined;

/**
 * Opens the database file. If the file is damaged, renames it and creates a new, empty database. Returns the path of
 * a damaged file whose rows haven't been copied into the new database yet.
 */
async function openFile(path: string): Promise<string | undefined> {
  Object.assign(globalThis, {
    sqlite3ApiConfig: {
      // Disables SQLite's other file systems, which need special HTTP headers and print warnings without them.
      disable: { vfs: { kvvfs: true, opfs: true, 'opfs-vfs': true, 'opfs-wl': true } },
      error: (...parts: unknown[]) => {
        fileError = parts.map(fileErrorOf).find(error => error) ?? fileError;
      },
      // Prints no warnings, because SQLite also throws an error for each of them.
      warn: () => {},
    },
  });
  sqlite ??= await sqlite3InitModule();
  const { installOpfsSAHPoolVfs } = sqlite;
  await whenUnlocked(() => repairHeaders(path));
  pool = await whenUnlocked(() =>
    installOpfsSAHPoolVfs({
      // New for each attempt. With the same name, SQLite would repeat an earlier error or use deleted files again.
      name: `files-${Date.now()}`,
      directory: FOLDER,
      initialCapacity: MAX_FILES,
      // Keeps files that another window has locked. By default, SQLite deletes files that it can't open.
      preserveOnInitFailure: true,
    } as Parameters<typeof installOpfsSAHPoolVfs>[0]),
  );
  await openEngine(path);
  if (!engine.isIntact()) {
    engine.close();
    pool.pauseVfs();
    await renameDamaged(path, `${path}${DAMAGED_MARK}${Date.now()}`);
    await pool.unpauseVfs();
    await openEngine(path);
  }
  engine.checkpointLog();
  if (Number(engine.query('PRAGMA user_version')[0]?.user_version) > 0) return undefined;
  const damaged = pool
    .getFileNames()
    .filter(name => name.startsWith(path + DAMAGED_MARK) && !name.endsWith('-wal'));
  return damaged.sort().at(-1);
}

async function openEngine(path: string): Promise<void> {
  const others = pool.getFileNames().filter(name => name.includes(DAMAGED_MARK));
  await pool.reserveMinimumCapacity(MAX_FILES + others.length);
  engine = new DatabaseEngine(new pool.OpfsSAHPoolDb(path));
  // Allows only one connection. Several connections to a database with a write-ahead log would need shared memory,
  // which SQLite doesn't have in the browser.
  engine.query('PRAGMA locking_mode=EXCLUSIVE');
}

/** Returns a file system error if the argument `part` of SQLite's log function contains one, otherwise undefined. */
function fileErrorOf(part: unknown): DOMException | undefined {
  if (part instanceof DOMException) return part;
  // SQLite logs this message after an incomplete write, which means that the disk is full.
  const isFull = part instanceof Error && part.message === 'Unknown write() failure.';
  return isFull ? new DOMException(part.message, 'QuotaExceededError') : undefined;
}

/** Names of the error that browsers throw for a locked file. The second name is Safari's. */
const LOCKED_ERRORS = ['NoModificationAllowedError', 'InvalidStateError'];

/** Calls `open` again while the files are locked, because the browser may unlock the files of a closed page late. */
async function whenUnlocked<T>(open: () => Promise<T>, tries = 20): Promise<T> {
  try {
    return await open();
  } catch (error) {
    const isLocked = error instanceof DOMException && LOCKED_ERRORS.includes(error.name);
    if (!isLocked || tries === 0) throw error;
    await new Promise(resolve => setTimeout(resolve, 100));
    return whenUnlocked(open, tries - 1);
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

let previous: Promise<void> = Promise.resolve();

addEventListener('message', ({ data: request }: MessageEvent<DatabaseRequest>) => {
  previous = previous.then(async () => {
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
