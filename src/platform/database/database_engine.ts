/** SQLite itself, on the thread that calls it: the worker's in the app, the test's own in a test. */
import type { Database as SqliteDatabase } from '@sqlite.org/sqlite-wasm';
import type { SqlChange, SqlRow, SqlValue } from './database';

/** SQLite's names for a damaged file. */
const CORRUPT = 11;
const NOT_A_DATABASE = 26;

export class DatabaseEngine {
  constructor(readonly sqlite: SqliteDatabase) {}

  query(sql: string, args: readonly SqlValue[] = []): readonly SqlRow[] {
    const bind = args.length > 0 ? [...args] : undefined;
    return this.sqlite.exec(sql, {
      ...(bind && { bind }),
      rowMode: 'object',
      returnValue: 'resultRows',
    }) as SqlRow[];
  }

  run(sql: string, args: readonly SqlValue[]): SqlChange {
    this.query(sql, args);
    const [[lastRowId] = [0]] = this.sqlite.selectArrays('SELECT last_insert_rowid()') as number[][];
    return { changes: this.sqlite.changes(), lastRowId: lastRowId ?? 0 };
  }

  runEach(sql: string, lists: readonly (readonly SqlValue[])[]): void {
    this.sqlite.transaction('IMMEDIATE', () => {
      const statement = this.sqlite.prepare(sql);
      try {
        for (const values of lists) statement.bind([...values]).stepReset();
      } finally {
        statement.finalize();
      }
    });
  }

  /** Whether the file is a database whose pages fit together. */
  isIntact(): boolean {
    try {
      return this.sqlite.selectValue('PRAGMA quick_check(1)') === 'ok';
    } catch (error) {
      const { resultCode } = error as { resultCode?: number };
      if (resultCode === CORRUPT || resultCode === NOT_A_DATABASE) return false;
      throw error;
    }
  }

  /** Brings what the write-ahead log holds into the database itself: a damaged log would be dropped without a word. */
  emptyLog(): void {
    try {
      this.query('PRAGMA wal_checkpoint(TRUNCATE)');
    } catch {
      // The log stays, for want of space.
    }
  }

  close(): void {
    this.sqlite.close();
  }
}
