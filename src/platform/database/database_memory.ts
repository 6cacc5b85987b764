/** Opens SQLite databases in memory, for tests. */
import sqlite3InitModule from '@sqlite.org/sqlite-wasm';
import type { Database } from './database';
import { DatabaseEngine } from './database_engine';

const sqlite = sqlite3InitModule().then(module => {
  // Hides warnings, because SQLite also throws an error for each warning, and some tests cause errors on purpose.
  module.config.warn = () => {};
  return module;
});

/**
 * Opens the in-memory database with the name `path`, which keeps its contents after closing. Without `path`, opens a
 * new database.
 */
export async function openMemoryDatabase(path = ':memory:'): Promise<Database> {
  const { oo1 } = await sqlite;
  const engine = new DatabaseEngine(new oo1.DB(path));
  return {
    query: async (sql, args = []) => engine.query(sql, args),
    run: async (sql, args = []) => engine.run(sql, args),
    runEach: async (sql, lists) => engine.runEach(sql, lists),
    close: async () => engine.close(),
  };
}

/** Replaces the bytes of a closed database with the result of `damage`, to simulate a failing disk. */
export async function damageDatabase(path: string, damage: (file: Uint8Array) => Uint8Array): Promise<void> {
  const { capi, oo1 } = await sqlite;
  const database = new oo1.DB(path);
  const file = capi.sqlite3_js_db_export(database);
  database.close();
  capi.sqlite3_js_posix_create_file(path, damage(file));
}
