/** Databases that last as long as the process, for tests. */
import sqlite3InitModule from '@sqlite.org/sqlite-wasm';
import type { Database } from './database';
import { DatabaseEngine } from './database_engine';

const sqlite = sqlite3InitModule().then(module => {
  // It prints what it also throws, which tests bring about on purpose.
  module.config.warn = () => {};
  return module;
});

/** A database of its own, or one with a name, which stays when it is closed. */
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

/** Changes the file of a closed database as a failing disk does. */
export async function damageDatabase(path: string, damage: (file: Uint8Array) => Uint8Array): Promise<void> {
  const { capi, oo1 } = await sqlite;
  const database = new oo1.DB(path);
  const file = capi.sqlite3_js_db_export(database);
  database.close();
  capi.sqlite3_js_posix_create_file(path, damage(file));
}
