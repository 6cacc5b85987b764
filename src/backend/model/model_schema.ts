import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import type { Model } from './model';
import type { ModelKey, ModelValues } from './model_key';
import type { ModelValue } from './model_value';

/** What a store knows of a record beside its values. */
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

/** Describes a kind of record: its table, its columns and what tells one record from another. */
export class ModelSchema<M extends Model<M>> {
  constructor(
    /** The local table and the collection on the account server. */
    readonly collection: string,
    readonly keys: readonly ModelKey[],
    readonly fromMap: (values: ModelValues) => M,
    /** The columns that identify a record of one user. Without them a user has a single record. */
    readonly uniqueKeys?: readonly ModelKey[],
  ) {}

  get sqlTableString(): string {
    const columns = [...COMMON_COLUMNS, ...this.keys.map(key => key.nameAndSqlType)];
    return `CREATE TABLE ${this.collection} (${columns.join(', ')})`;
  }

  /** A row in which nothing stands yet. */
  get emptyRow(): Readonly<Record<string, null>> {
    return Object.fromEntries(this.keys.map(({ name }) => [name, null]));
  }

  addSqlColumn(key: ModelKey): string {
    return `ALTER TABLE ${this.collection} ADD COLUMN ${key.nameAndSqlType}`;
  }

  removeSqlColumn(column: string): string {
    return `ALTER TABLE ${this.collection} DROP COLUMN ${column}`;
  }

  /** Whether everything identifies a record, so that one that was changed would be another one. */
  get isUnchanging(): boolean {
    return this.uniqueKeys?.length === this.keys.length;
  }

  /** The `identity` of a record in its stored form, also if that can't be read. */
  identityOf(row: Readonly<Record<string, unknown>>): string {
    return JSON.stringify((this.uniqueKeys ?? []).map(({ name, defaultValue }) => row[name] ?? defaultValue));
  }

  /** The values of a new record, given in the order of the keys; `undefined` takes the key's default. */
  valuesOf(...raw: readonly (ModelValue | undefined)[]): ModelValues {
    return new Map(this.keys.map((key, index) => [key, key.convert(raw[index])]));
  }

  /**
   * Reads a stored row. A row that makes no record is logged, reported and skipped; it stays where it is.
   * `replaceBoolean` is for the local database, which has no truth type: 1 is true, any other number false.
   */
  load(row: Readonly<Record<string, unknown>>, state: ModelState, replaceBoolean = false): M | undefined {
    try {
      const values = this.keys.map((key): [ModelKey, ModelValue] => {
        const raw = row[key.name] ?? null;
        // The server returns JSON columns decoded.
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
