/** An SQL database that is open. Each call runs one statement, after those that were called before it. */

export type SqlValue = string | number | null;
export type SqlRow = Readonly<Record<string, SqlValue>>;

export interface SqlChange {
  /** How many rows were inserted, updated or deleted. */
  readonly changes: number;
  readonly lastRowId: number;
}

export interface Database {
  query(sql: string, args?: readonly SqlValue[]): Promise<readonly SqlRow[]>;
  run(sql: string, args?: readonly SqlValue[]): Promise<SqlChange>;
  close(): Promise<void>;
}
