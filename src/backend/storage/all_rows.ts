/** Copies all records from one database into another one. */
import type { Database, SqlRow } from '../../platform/database/database';
import { schemas } from './schemas';

export type AllRows = readonly (readonly [table: string, rows: readonly SqlRow[]])[];

export function readAllRows(database: Database): Promise<AllRows> {
  const tables = schemas.map(
    async ({ collection }) => [collection, await database.query(`SELECT * FROM ${collection}`)] as const,
  );
  return Promise.all(tables);
}

/**
 * Inserts the rows of another database. Skips rows whose id already exists, and columns that this version of the app
 * doesn't have.
 */
export async function writeAllRows(database: Database, tables: AllRows): Promise<void> {
  for (const [table, rows] of tables) {
    const found = await database.query('SELECT name FROM pragma_table_info(?)', [table]);
    const columns = found.map(({ name }) => String(name));
    const values = rows.map(row => columns.map(column => row[column] ?? null));
    await database.runEach(
      `INSERT OR IGNORE INTO ${table} (${columns.join(', ')}) VALUES (${columns.map(() => '?').join(', ')})`,
      values,
    );
  }
}
