/** Runs SQLite directly on the current thread. The app does this in a worker, tests on the main thread. */
import type { Database as SqliteDatabase } from '@sqlite.org/sqlite-wasm';
import type { SqlChange, SqlRow, SqlValue } from './database';

/** SQLite's result codes for damaged files. */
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

  /** Returns true unless the database file is damaged. */
  isIntact(): boolean {
    try {
      return this.sqlite.selectValue('PRAGMA quick_check(1)') === 'ok';
    } catch (error) {
      const { resultCode } = error as { resultCode?: number };
      if (resultCode === CORRUPT || resultCode === NOT_A_DATABASE) return false;
      throw error;
    }
  }

  /**
   * Moves all changes from the write-ahead log into the database file, because SQLite silently ignores a damaged log.
   */
  checkpointLog(): void {
    try {
      this.query('PRAGMA wal_checkpoint(TRUNCATE)');
    } catch {
      // If the disk is full, the changes stay in the log. No data is lost, because SQLite also reads the log.
    }
  }

  close(): void {
    this.sqlite.close();
  }
}
