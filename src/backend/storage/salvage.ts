/** Copies the readable rows of a damaged database into a new database. */
import type { Database } from '../../platform/database/database';
import { isOutOfSpace } from '../../platform/database/database_errors';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { schemas } from './schemas';

/**
 * Copies the readable rows of the damaged file. Throws only if the device is full: the next start of the app then tries
 * again. After any other error, the app continues with the rows that were copied.
 */
export async function salvage(database: Database, damaged: string): Promise<void> {
  LOG.warning(`The database was damaged and is kept as ${damaged}`);
  try {
    await copyTables(database, damaged);
  } catch (error) {
    if (isOutOfSpace(error)) throw error;
    const message = 'Failed to save what is left of a damaged database';
    LOG.severe(message, error);
    reportError(error, message);
  }
}

async function copyTables(database: Database, damaged: string): Promise<void> {
  // Lets SQLite open a damaged file even if its end is missing.
  await database.run('PRAGMA writable_schema = ON');
  await attach(database, damaged);
  if (!(await hasTables(database))) {
    await replaceFirstPage(database);
    await database.run('DETACH damaged');
    await attach(database, damaged);
  }
  for (const { collection } of schemas) await copyTable(database, collection);
  await database.run('DETACH damaged');
  await database.run('PRAGMA writable_schema = RESET');
}

const attach = (database: Database, path: string) => database.run('ATTACH ? AS damaged', [path]);

async function hasTables(database: Database): Promise<boolean> {
  try {
    const [row] = await database.query(
      "SELECT count(*) AS tables FROM damaged.sqlite_schema WHERE type = 'table'",
    );
    return row?.tables !== 0;
  } catch {
    return false;
  }
}

/**
 * Replaces the first page of the damaged file by the first page of the new database. This page contains the positions
 * of the tables, which are the same if the tables were created in the same order.
 */
async function replaceFirstPage(database: Database): Promise<void> {
  // Clears the page count in the header of the database file, so that SQLite calculates it from the file size.
  await database.run(
    `INSERT INTO sqlite_dbpage (pgno, data, schema)
     SELECT 1, CAST(substr(data, 1, 28) || zeroblob(4) || substr(data, 33) AS BLOB), 'damaged'
     FROM sqlite_dbpage('main') WHERE pgno = 1`,
  );
}

async function copyTable(database: Database, table: string): Promise<void> {
  const columns = await database.query(
    "SELECT name FROM pragma_table_info(?, 'damaged') INTERSECT SELECT name FROM pragma_table_info(?, 'main')",
    [table, table],
  );
  const names = columns.map(({ name }) => name).join(', ');
  if (names) await copyRows(database, table, names);
}

const ROWS_PER_COPY = 1024;

/** Copies the rows of a damaged table in the order of their ids, and skips unreadable rows. */
async function copyRows(database: Database, table: string, names: string): Promise<void> {
  const next = `FROM damaged.${table} WHERE id > ? ORDER BY id LIMIT ?`;
  const copyNext = async (after: number, count: number) => {
    const [row] = await database.query(`SELECT max(id) AS last FROM (SELECT id ${next})`, [after, count]);
    if (typeof row?.last !== 'number') return undefined;
    if (row.last <= after) throw new Error('Damaged ids');
    await database.run(`INSERT OR IGNORE INTO main.${table} (${names}) SELECT ${names} ${next}`, [
      after,
      count,
    ]);
    return row.last;
  };
  const isReadable = async (after: number) => {
    try {
      const [row] = await database.query(`SELECT * ${next}`, [after, 1]);
      return !row || Number(row.id) > after;
    } catch {
      return false;
    }
  };

  let last: number | undefined = 0;
  let count = ROWS_PER_COPY;
  while (last !== undefined) {
    const from: number = last;
    try {
      last = await copyNext(from, count);
    } catch (error) {
      if (isOutOfSpace(error)) throw error;
      count = Math.floor(count / 2);
      if (count > 0) continue;
      last = await endOfGap(from, isReadable);
      count = ROWS_PER_COPY;
    }
  }
}

/**
 * Finds the end of a damaged part of a table. Returns the id after which rows are readable again, or `undefined` if
 * the rest of the table is damaged.
 */
async function endOfGap(
  start: number,
  isReadable: (after: number) => Promise<boolean>,
): Promise<number | undefined> {
  let step = 1;
  while (!(await isReadable(start + step))) {
    step *= 2;
    if (start + step > Number.MAX_SAFE_INTEGER) return undefined;
  }
  let [damaged, end] = [start + Math.floor(step / 2), start + step];
  while (end - damaged > 1) {
    const middle = Math.floor((damaged + end) / 2);
    if (await isReadable(middle)) end = middle;
    else damaged = middle;
  }
  return end;
}
