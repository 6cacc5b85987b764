/** SQLite itself, on the thread that calls it: the worker's in the app, the test's own in a test. */
import type { Database as SqliteDatabase } from '@sqlite.org/sqlite-wasm';
import type { SqlChange, SqlRow, SqlValue } from './database';

export class DatabaseEngine {
  constructor(readonly sqlite: SqliteDatabase) {}

  query(sql: string, args: readonly SqlValue[]): readonly SqlRow[] {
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

  close(): void {
    this.sqlite.close();
  }
}
