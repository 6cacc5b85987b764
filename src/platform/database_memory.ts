/** A database that lasts as long as it is open, for tests. */
import sqlite3InitModule from '@sqlite.org/sqlite-wasm';
import type { Database } from './database';
import { DatabaseEngine } from './database_engine';

const sqlite = sqlite3InitModule();

export async function openMemoryDatabase(): Promise<Database> {
  const { oo1 } = await sqlite;
  const engine = new DatabaseEngine(new oo1.DB(':memory:'));
  return {
    query: async (sql, args = []) => engine.query(sql, args),
    run: async (sql, args = []) => engine.run(sql, args),
    close: async () => engine.close(),
  };
}
