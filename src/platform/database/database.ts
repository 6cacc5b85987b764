/** Interface of an open SQL database. Calls run one after another, in the order in which they were made. */

export type SqlValue = string | number | null;
export type SqlRow = Readonly<Record<string, SqlValue>>;

export interface SqlChange {
  /** Number of rows that were inserted, updated or deleted. */
  readonly changes: number;
  readonly lastRowId: number;
}

export interface Database {
  query(sql: string, args?: readonly SqlValue[]): Promise<readonly SqlRow[]>;
  run(sql: string, args?: readonly SqlValue[]): Promise<SqlChange>;
  /** Runs a statement once for each list of values, all in one transaction. */
  runEach(sql: string, lists: readonly (readonly SqlValue[])[]): Promise<void>;
  /** Closes the database. Set `areFilesDeleted` if the browser has deleted the files, because these can't be closed. */
  close(areFilesDeleted?: boolean): Promise<void>;
  /**
   * Path of a damaged database whose rows must be copied into this new database. Set `PRAGMA user_version` after the
   * copy, so that the rows aren't copied again at the next start.
   */
  readonly damaged?: string | undefined;
}
