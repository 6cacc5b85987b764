/** An SQL database that is open. Each call runs after those that were called before it. */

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
  /** Runs a statement with each list of values, in one transaction. */
  runEach(sql: string, lists: readonly (readonly SqlValue[])[]): Promise<void>;
  close(): Promise<void>;
  /**
   * Names a damaged database whose rows belong into this new one. `ATTACH` opens it. It's named again at the next
   * start until this one has a version.
   */
  readonly damaged?: string | undefined;
}
