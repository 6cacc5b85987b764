import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import type { Model } from './model';
import type { ModelKey, ModelValues } from './model_key';
import type { ModelValue } from './model_value';

/** Times and flags that the storage keeps for each record, in addition to its values. */
export interface ModelState {
  readonly synced: boolean;
  readonly deleted: boolean;
  readonly created: number;
  readonly updated: number;
  readonly base?: number;
}

const COMMON_COLUMNS = [
  'id INTEGER PRIMARY KEY',
  'user TEXT',
  'created INTEGER NOT NULL',
  'updated INTEGER NOT NULL',
  'synced INTEGER NOT NULL',
  'deleted INTEGER NOT NULL',
];

/** Describes a kind of record: its table, its columns, and the columns that identify a record. */
export class ModelSchema<M extends Model<M>> {
  constructor(
    /** Name of the table in the local database and of the collection on the account server. */
    readonly collection: string,
    readonly keys: readonly ModelKey[],
    readonly fromMap: (values: ModelValues) => M,
    /** Database columns that identify one of a user's records. Undefined if each user has only one such record. */
    readonly uniqueKeys?: readonly ModelKey[],
  ) {}

  get sqlTableString(): string {
    const columns = [...COMMON_COLUMNS, ...this.keys.map(key => key.nameAndSqlType)];
    return `CREATE TABLE ${this.collection} (${columns.join(', ')})`;
  }

  /** Database row in which every column is null. */
  get emptyRow(): Readonly<Record<string, null>> {
    return Object.fromEntries(this.keys.map(({ name }) => [name, null]));
  }

  addSqlColumn(key: ModelKey): string {
    return `ALTER TABLE ${this.collection} ADD COLUMN ${key.nameAndSqlType}`;
  }

  removeSqlColumn(column: string): string {
    return `ALTER TABLE ${this.collection} DROP COLUMN ${column}`;
  }

  /** True if records of this kind are only added and deleted, but never changed, such as finished quizzes. */
  get isUnchanging(): boolean {
    return this.uniqueKeys?.length === this.keys.length;
  }

  /** Computes `Model.identity` from a stored row, even if the row is too damaged to become a record. */
  identityOf(row: Readonly<Record<string, unknown>>): string {
    return JSON.stringify((this.uniqueKeys ?? []).map(({ name, defaultValue }) => row[name] ?? defaultValue));
  }

  /** Builds the values of a new record from raw values in the order of `keys`. Undefined values become the default. */
  valuesOf(...raw: readonly (ModelValue | undefined)[]): ModelValues {
    return new Map(this.keys.map((key, index) => [key, key.convert(raw[index])]));
  }

  /**
   * Converts a stored row to a record. If the row is damaged, reports the error and returns undefined. The row then
   * stays in the storage. `replaceBoolean` is true for the local database, which stores booleans as numbers.
   */
  load(row: Readonly<Record<string, unknown>>, state: ModelState, replaceBoolean = false): M | undefined {
    try {
      const values = this.keys.map((key): [ModelKey, ModelValue] => {
        const raw = row[key.name] ?? null;
        // The server returns JSON columns as objects, not as text.
        if (raw !== null && typeof raw === 'object') return [key, key.convert(JSON.stringify(raw))];
        return [key, key.convert(replaceBoolean && key.isBool && raw !== null ? raw === 1 : raw)];
      });
      return Object.assign(this.fromMap(new Map(values)), state);
    } catch (error) {
      const message = `Error loading model from: collection=${this.collection} map=${JSON.stringify(row)}`;
      LOG.severe(`${message} e=${error}`);
      reportError(error, message);
      return undefined;
    }
  }
}
