/** Takes everything from one database into another, whatever it is. */
import type { Database, SqlRow } from '../../platform/database/database';
import { schemas } from './schemas';

export type AllRows = readonly (readonly [table: string, rows: readonly SqlRow[]])[];

export function readAllRows(database: Database): Promise<AllRows> {
  const tables = schemas.map(
    async ({ collection }) => [collection, await database.query(`SELECT * FROM ${collection}`)] as const,
  );
  return Promise.all(tables);
}

export async function writeAllRows(database: Database, tables: AllRows): Promise<void> {
  for (const [table, rows] of tables) {
    const [first] = rows;
    if (!first) continue;
    const columns = Object.keys(first);
    const places = columns.map(() => '?');
    const values = rows.map(row => Object.values(row));
    await database.runEach(
      `INSERT INTO ${table} (${columns.join(', ')}) VALUES (${places.join(', ')})`,
      values,
    );
  }
}
