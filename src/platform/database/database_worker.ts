/**
 * Worker that runs SQLite, because only workers have synchronous access to the browser's private file system. The first
 * message names the database to open; later messages contain SQL statements.
 */
import sqlite3InitModule, { type SAHPoolUtil } from '@sqlite.org/sqlite-wasm';
import type { DatabaseRequest, DatabaseResponse } from './database_browser';
import { DatabaseEngine } from './database_engine';
import { FOLDER, renameDamaged, repairHeaders } from './database_files';

/** Number of files that one database may need: its own, its log and SQLite's temporary files. */
const FILES = 6;
/** Part of the file names of damaged databases. */
const DAMAGED = '.damaged-';

let pool: SAHPoolUtil;
let engine: DatabaseEngine;
/** Last error of the file system. SQLite itself only reports "disk I/O error". */
let fileError: DOMException | undefined;

/** Opens the database. If it replaces a damaged database, returns the path of the damaged one. */
async function openFile(path: string): Promise<string | undefined> {
  Object.assign(globalThis, {
    sqlite3ApiConfig: {
      // These file systems need special HTTP headers and print warnings without them.
      disable: { vfs: { kvvfs: true, opfs: true, 'opfs-vfs': true, 'opfs-wl': true } },
      error: (...parts: unknown[]) => {
        fileError = parts.map(fileErrorOf).find(error => error) ?? fileError;
      },
      // SQLite also throws its warnings as errors.
      warn: () => {},
    },
  });
  const sqlite = await sqlite3InitModule();
  await whenUnlocked(() => repairHeaders(path));
  pool = await whenUnlocked(() =>
    sqlite.installOpfsSAHPoolVfs({
      directory: FOLDER,
      initialCapacity: FILES,
      // By default, SQLite deletes files that it can't open, for example because another window uses them.
      preserveOnInitFailure: true,
      forceReinitIfPreviouslyFailed: true,
    } as Parameters<typeof sqlite.installOpfsSAHPoolVfs>[0]),
  );
  await openEngine(path);
  if (!engine.isIntact()) {
    engine.close();
    pool.pauseVfs();
    await renameDamaged(path, `${path}${DAMAGED}${Date.now()}`);
    await pool.unpauseVfs();
    await openEngine(path);
  }
  engine.checkpointLog();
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
  // The browser has no shared memory, so the write-ahead log works only with a single connection.
  engine.query('PRAGMA locking_mode=EXCLUSIVE');
}

/** Finds the file system's error in SQLite's error message. A write that stores only some bytes means a full disk. */
function fileErrorOf(part: unknown): DOMException | undefined {
  if (part instanceof DOMException) return part;
  const isFull = part instanceof Error && part.message === 'Unknown write() failure.';
  return isFull ? new DOMException(part.message, 'QuotaExceededError') : undefined;
}

/** Names of the error for a locked file: in most browsers, and in Safari. */
const LOCKED_ERRORS = ['NoModificationAllowedError', 'InvalidStateError'];

/** Repeats `open` while the files are locked, because the browser may release the files of a closed page late. */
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
