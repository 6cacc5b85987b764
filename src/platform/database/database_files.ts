/**
 * Repairs the files in which SQLite stores databases in the browser. The files have random names; a header in each file
 * contains the path of the database. SQLite treats a file with a damaged header as unused and deletes its contents, so
 * the headers are repaired before SQLite opens the files.
 */

/** Folder of the database files in the browser's private file system. */
export const FOLDER = 'databases';
const HEADER_SIZE = 4096;
const PATH_SIZE = 512;
const MAIN_FILE = 0x100;
const LOG_FILE = 0x80000;
const DELETE_ON_CLOSE = 0x8;

const MAGIC = new TextEncoder().encode('SQLite format 3\0');
const isDatabase = (start: Uint8Array) => MAGIC.every((byte, index) => start[index] === byte);
const isLog = (start: Uint8Array) => start[0] === 0x37 && start[1] === 0x7f && start[2] === 0x06;

/** Returns the path of a database's write-ahead log. */
const logOf = (path: string) => `${path}-wal`;

/** Synchronous file access exists only in workers, so the DOM types omit it. */
interface WorkerFileHandle extends FileSystemFileHandle {
  createSyncAccessHandle(): Promise<{
    write(bytes: Uint8Array, options: { at: number }): number;
    flush(): void;
    close(): void;
  }>;
}

interface PoolFile {
  readonly handle: WorkerFileHandle;
  /**
   * Path of a database file, read from its header: "/tavolen.db", or "/tavolen.db-wal" for the database's log.
   * Undefined if the file is unused or its header is damaged.
   */
  readonly path: string | undefined;
  /** First bytes of a database file after its header. Empty if the file is unused. */
  readonly start: Uint8Array;
}

/** Repairs the headers of a database file and of its write-ahead log, if they are damaged. */
export async function repairHeaders(path: string): Promise<void> {
  const files = await poolFiles();
  const lost = files.filter(file => file.path === undefined && file.start.length > 0);
  if (lost.length === 0) return;
  const isMissing = (name: string) => files.every(file => file.path !== name);
  const log = lost.find(({ start }) => isLog(start));
  const main = lost.find(({ start }) => isDatabase(start)) ?? lost.find(file => file !== log);
  if (main && isMissing(path)) await setPath(main, path, MAIN_FILE);
  if (log && isMissing(logOf(path))) await setPath(log, logOf(path), LOG_FILE);
}

/** Renames a damaged database and repairs its first bytes, so that SQLite can read the undamaged pages. */
export async function renameDamaged(path: string, newPath: string): Promise<void> {
  for (const file of await poolFiles()) {
    if (file.path === logOf(path)) await setPath(file, logOf(newPath), LOG_FILE);
    if (file.path !== path) continue;
    await setPath(file, newPath, MAIN_FILE);
    if (!isDatabase(file.start)) await write(file, databaseStart(), HEADER_SIZE);
  }
}

/** Returns false if the browser has deleted the database files. SQLite doesn't notice this while they are open. */
export async function hasFiles(): Promise<boolean> {
  return (await pool()) !== undefined;
}

async function pool(): Promise<FileSystemDirectoryHandle | undefined> {
  try {
    const root = await navigator.storage.getDirectory();
    return await (await root.getDirectoryHandle(FOLDER)).getDirectoryHandle('.opaque');
  } catch (error) {
    if (error instanceof DOMException && error.name === 'NotFoundError') return undefined;
    throw error;
  }
}

async function poolFiles(): Promise<PoolFile[]> {
  const files: Promise<PoolFile>[] = [];
  for await (const handle of (await pool())?.values() ?? []) {
    if (handle.kind === 'file') files.push(readFile(handle as WorkerFileHandle));
  }
  return Promise.all(files);
}

async function readFile(handle: WorkerFileHandle): Promise<PoolFile> {
  const bytes = new Uint8Array(
    await (await handle.getFile()).slice(0, HEADER_SIZE + MAGIC.length).arrayBuffer(),
  );
  const path = new TextDecoder().decode(bytes.subarray(0, bytes.indexOf(0)));
  const flags = bytes.length < HEADER_SIZE ? 0 : new DataView(bytes.buffer).getUint32(PATH_SIZE);
  const isNamed = /^\/[\w.-]+$/.test(path) && (flags & DELETE_ON_CLOSE) === 0;
  return { handle, path: isNamed ? path : undefined, start: bytes.subarray(HEADER_SIZE) };
}

async function write({ handle }: PoolFile, bytes: Uint8Array, at: number): Promise<void> {
  const file = await handle.createSyncAccessHandle();
  try {
    file.write(bytes, { at });
    file.flush();
  } finally {
    file.close();
  }
}

function setPath(file: PoolFile, path: string, flags: number): Promise<void> {
  // The last part of the header is a checksum, which is 0 for `MAIN_FILE` and `LOG_FILE`.
  const header = new Uint8Array(PATH_SIZE + 12);
  new TextEncoder().encodeInto(path, header);
  new DataView(header.buffer).setUint32(PATH_SIZE, flags);
  return write(file, header, 0);
}

/** Returns the first 100 bytes of a database of this app. Values that SQLite doesn't need stay 0. */
function databaseStart(): Uint8Array {
  const start = new Uint8Array(100);
  start.set(MAGIC);
  // Declares a database with pages of 8,192 bytes and no write-ahead log. SQLite requires the other values.
  start.set([0x20, 0, 1, 1, 0, 64, 32, 32], MAGIC.length);
  // Byte 47 of an SQLite database is the version of its schema format.
  start[47] = 4;
  // Byte 59 of an SQLite database is its text encoding. 1 means UTF-8.
  start[59] = 1;
  return start;
}
