/**
 * The files under SQLite's own file system in the browser. Each begins with a header that says which file of the
 * database it is. SQLite takes a file with a damaged header for a free one, and empties it: so headers are looked
 * after here, before SQLite sees them.
 */

/** Where they lie in the browser's private file system. */
export const FOLDER = 'databases';
const HEADER_SIZE = 4096;
const PATH_SIZE = 512;
const MAIN_FILE = 0x100;
const LOG_FILE = 0x80000;
const DELETE_ON_CLOSE = 0x8;

const MAGIC = new TextEncoder().encode('SQLite format 3\0');
const isDatabase = (start: Uint8Array) => MAGIC.every((byte, index) => start[index] === byte);
const isLog = (start: Uint8Array) => start[0] === 0x37 && start[1] === 0x7f && start[2] === 0x06;

/** Where SQLite keeps a write-ahead log. */
const logOf = (path: string) => `${path}-wal`;

/** What only workers have, and the browser's types therefore lack. */
interface WorkerFileHandle extends FileSystemFileHandle {
  createSyncAccessHandle(): Promise<{
    write(bytes: Uint8Array, options: { at: number }): number;
    flush(): void;
    close(): void;
  }>;
}

interface PoolFile {
  readonly handle: WorkerFileHandle;
  /** None for a free file, and for one whose header is damaged. */
  readonly path: string | undefined;
  /** How the data begins; empty for a free file. */
  readonly start: Uint8Array;
}

/** Gives a database and its log their names back when these are damaged. */
export async function mendNames(path: string): Promise<void> {
  const files = await poolFiles();
  const lost = files.filter(file => file.path === undefined && file.start.length > 0);
  if (lost.length === 0) return;
  const isMissing = (name: string) => files.every(file => file.path !== name);
  const log = lost.find(({ start }) => isLog(start));
  const main = lost.find(({ start }) => isDatabase(start)) ?? lost.find(file => file !== log);
  if (main && isMissing(path)) await setPath(main, path, MAIN_FILE);
  if (log && isMissing(logOf(path))) await setPath(log, logOf(path), LOG_FILE);
}

/** Puts a damaged database aside under another name, with a beginning that lets SQLite read the rest. */
export async function putAside(path: string, newPath: string): Promise<void> {
  for (const file of await poolFiles()) {
    if (file.path === logOf(path)) await setPath(file, logOf(newPath), LOG_FILE);
    if (file.path !== path) continue;
    await setPath(file, newPath, MAIN_FILE);
    if (!isDatabase(file.start)) await write(file, databaseStart(), HEADER_SIZE);
  }
}

/** Whether there are files. An open database goes on without them when the browser has deleted them. */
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
  // The check sum that follows is 0 for these flags.
  const header = new Uint8Array(PATH_SIZE + 12);
  new TextEncoder().encodeInto(path, header);
  new DataView(header.buffer).setUint32(PATH_SIZE, flags);
  return write(file, header, 0);
}

/** What every database of this app begins with; the zeros stand for what SQLite then finds out by itself. */
function databaseStart(): Uint8Array {
  const start = new Uint8Array(100);
  start.set(MAGIC);
  // Pages of 8192 bytes, without a log, and how full they get.
  start.set([0x20, 0, 1, 1, 0, 64, 32, 32], MAGIC.length);
  // The format of the schema, and UTF-8.
  start[47] = 4;
  start[59] = 1;
  return start;
}
